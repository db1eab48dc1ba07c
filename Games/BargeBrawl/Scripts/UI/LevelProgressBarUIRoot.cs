using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>One line of text, in a box that is as wide as the text needs.</summary>
public sealed class LevelProgressBarUIRoot : UIRoot<LevelProgressBarUIHandle>
{
    private const string HOMEWARDS = "Bring everyone Home!";

    public required Label _objectiveText;
    public required RectTransform _textBoxTransform;

    protected override void Init()
    {
        UpdateObjectiveText();
        UIHandle.LevelProgress.Subscribe(OnLevelProgressChanged).RegisterTo(DestroyToken);
        UIHandle.PeopleDelivered.Subscribe(OnPeopleDeliveredChanged).RegisterTo(DestroyToken);
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    private void OnLevelProgressChanged(int aboard) => UpdateObjectiveText();

    private void OnPeopleDeliveredChanged(int delivered) => UpdateObjectiveText();

    private void UpdateObjectiveText()
    {
        int aboard = UIHandle.LevelProgress.CurrentValue, goal = UIHandle.LevelObjective.CurrentValue;
        _objectiveText.Text = aboard + UIHandle.PeopleDelivered.CurrentValue < goal ? $"{aboard}/{goal} people rescued." : HOMEWARDS;
        _textBoxTransform.Object.Require<LayoutGroup>().RebuildNow();
    }
}
