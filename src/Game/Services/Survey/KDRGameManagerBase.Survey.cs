/*
 * Creates the survey prompter on first use and passes attempts to invite on to it.
 */
using Game.Services;

namespace Game.App;

public abstract partial class KDRGameManagerBase
{
    public KDRSurveyPrompter surveyPrompter => field ??= new(new KDRAdParamsSurveyDataProvider(this));

    public virtual bool AttemptToShowSurvey() => surveyPrompter.AttemptToShowSurveyPrompt();
}
