const { withMainActivity } = require('expo/config-plugins');

const START = 'super.onCreate(null)';

/**
 * An app that Android has ended in the background starts again with what it was opened with first, whatever the person
 * does now. Somebody who comes back through the list of recent apps would open the same backup again. Whoever opens
 * another file would never see it, since it arrives later.
 */
module.exports = function withCurrentIntent(config) {
  return withMainActivity(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(START)) throw new Error(`MainActivity has no ${START}`);
    return { ...mod, modResults: { ...mod.modResults, contents: contents.replace(START, CURRENT_INTENT) } };
  });
};

const CURRENT_INTENT = `val fromHistory = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || fromHistory != 0) intent.data = null
    ${START}
  }

  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)`;
