namespace Quandrel.GrillRush.Tutorial;

using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;
using R3;

/// <summary>Whoever cannot go on is shown what holds him up; his lesson waits meanwhile.</summary>
public sealed partial class TutorialController
{
    private readonly ReactiveProperty<string> _asideText = new("");
    private readonly ReactiveProperty<bool> _isLedAside = new(false);

    private ReadOnlyReactiveProperty<string> BannerText =>
        _asideText.CombineLatest(_tutorialText, static (aside, lesson) => aside.Length > 0 ? aside : lesson).ToReadOnlyReactiveProperty("");

    private ReadOnlyReactiveProperty<bool> IsBannerHidden =>
        _asideText.CombineLatest(_shouldHideTutorialText, static (aside, isHidden) => isHidden && aside.Length == 0).ToReadOnlyReactiveProperty(true);

    /// <summary>
    /// Things in the hands that must go first lead to the trash can. Where trash lies on every table, no guest can sit down, and nothing more is
    /// sold.
    /// </summary>
    private async Task LeadAside(ITutorialEngine engine, CancellationToken ct)
    {
        ReactiveProperty<bool> isCanWanted = new(false), isTableWanted = new(false);
        var can = engine.GetTutorialForTrashCan();
        can.Setup(isCanWanted);
        var table = engine.GetTutorialFor(GrillRusherConsts.FIRST_TABLE_ID).Match(static place => place.WaypointGuideTarget, () => can);
        table.Setup(isTableWanted);
        var hasNoCleanTable = RunsOut(() => tableController.UnlockedTables.Count(static table => !table.HasTrash));
        while (true)
        {
            await Wait.Until(() =>
                (hasNoCleanTable() || playerController.IsTrashInTheWay) && IsUnlocked(GrillRusherConsts.FIRST_CLEANING_FLAG_ID), ct);
            if (playerController.IsTrashInTheWay)
                await LeadAside("Bring trash to trash can", can, isCanWanted, () => !playerController.IsTrashInTheWay, ct);
            else if (playerController.IsLoadInTheWay)
                await LeadAside("Hands full! Empty them at the trash can", can, isCanWanted, () => HasNothing || !hasNoCleanTable(), ct);
            else await LeadAside("Clean table!", table, isTableWanted, () => playerController.IsLoadInTheWay || !hasNoCleanTable(), ct);
        }
    }

    private async Task LeadAside(
        string text, IWaypointGuideTarget place, ReactiveProperty<bool> isWanted, Func<bool> isDone, CancellationToken ct)
    {
        _isLedAside.Value = true;
        _asideText.Value = text;
        try { await Guide(place, isWanted, isDone, ct); }
        finally
        {
            _asideText.Value = "";
            _isLedAside.Value = false;
        }
    }
}
