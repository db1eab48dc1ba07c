/*
 * Shows the rescue progress as text and as a stepped bar. Init draws once and subscribes to the
 * counts of people aboard and people delivered, and each change of either redraws everything
 * through UpdateObjectiveText. The screen never ends by itself: Idle waits until it is cancelled.
 */
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>One line of text, in a box that is as wide as the text needs, and a step for everybody who is needed.</summary>
public sealed class LevelProgressBarUIRoot : UIRoot<LevelProgressBarUIHandle>
{
    private const string HOMEWARDS = "Bring everyone Home!";

    public required Label _objectiveText;
    public required RectTransform _textBoxTransform;
    public required SliderBar _steps;

    protected override void Init()
    {
        UpdateObjectiveText();
        // Both subscriptions are tied to the destroy token, or they would go on writing to labels
        // of a destroyed screen.
        UIHandle.LevelProgress.Subscribe(OnLevelProgressChanged).RegisterTo(DestroyToken);
        UIHandle.PeopleDelivered.Subscribe(OnPeopleDeliveredChanged).RegisterTo(DestroyToken);
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    private void OnLevelProgressChanged(int aboard) => UpdateObjectiveText();

    private void OnPeopleDeliveredChanged(int delivered) => UpdateObjectiveText();

    private void UpdateObjectiveText()
    {
        // With 3 aboard, 2 delivered and a goal of 6, safe is 5: the text says 3/6 and the bar
        // stands at 5 of 6. One more aboard makes safe 6, and the text changes to the call to go
        // home.
        int aboard = UIHandle.LevelProgress.CurrentValue, safe = aboard + UIHandle.PeopleDelivered.CurrentValue,
            goal = UIHandle.LevelObjective.CurrentValue;
        _objectiveText.Text = safe < goal ? $"{aboard}/{goal} people rescued." : HOMEWARDS;
        _steps.Object.Require<BarFace>().Steps = goal;
        (_steps.Max, _steps.Value) = (goal, Math.Min(safe, goal));
        // The box takes its width from the text, so it is laid out again after each new text.
        _textBoxTransform.Object.Require<LayoutGroup>().RebuildNow();
    }
}
