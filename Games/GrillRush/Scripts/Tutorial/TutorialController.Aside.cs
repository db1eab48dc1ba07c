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
    private readonly ReactiveProperty<int> _priceToEarn = new(0);
    private bool _isToEarn;

    /// <summary>Nobody can sell burgers before it is gone.</summary>
    private bool IsTrashFirst => playerController.IsTrashInTheWay || _isToEarn && playerController.CarriedItemType == CarryableItemType.Trash;

    private ReadOnlyReactiveProperty<string> BannerText =>
        _asideText.CombineLatest(_tutorialText, static (aside, lesson) => aside.Length > 0 ? aside : lesson).ToReadOnlyReactiveProperty("");

    private ReadOnlyReactiveProperty<int> BannerPrice =>
        _asideText.CombineLatest(_priceToEarn, static (aside, price) => aside.Length > 0 ? 0 : price).ToReadOnlyReactiveProperty();

    private ReadOnlyReactiveProperty<bool> IsBannerHidden =>
        _asideText.CombineLatest(_shouldHideTutorialText, static (aside, isHidden) => isHidden && aside.Length == 0).ToReadOnlyReactiveProperty(true);

    /// <summary>Where a single key is left to him, he reads what it is for.</summary>
    private bool CanGoAside => !uiController.IsGameCovered.CurrentValue;

    /// <summary>Whether he has to earn money before he can buy what the lesson speaks of.</summary>
    private bool NoteShortage(string id, int price) => _isToEarn = !IsUnlocked(id) && Money < price - PaidFor(id);

    /// <summary>
    /// Things in the hands that must go first lead to where they are wanted, trash to the trash can. Where trash lies on every table, no guest can
    /// sit down, and nothing more is sold.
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
            await Wait.Until(
                () => CanGoAside && (IsKeptFromCleaning()
                    || (hasNoCleanTable() || IsTrashFirst) && IsUnlocked(GrillRusherConsts.FIRST_CLEANING_FLAG_ID)), ct);
            if (IsTrashFirst) await LeadAside("Bring trash to trash can", can, isCanWanted, () => !IsTrashFirst, ct);
            else if (IsKeptFromCleaning()) await LeadToTaker(engine, () => !IsKeptFromCleaning(), ct);
            else
            {
                await LeadAside("Clean table!", table, isTableWanted,
                    () => IsTrashFirst || IsKeptFromCleaning() || !hasNoCleanTable(), ct);
            }
        }

        // who has learned to clean up hears of his hands before he goes there
        bool IsKeptFromCleaning() => playerController.CarriedItemType is not (CarryableItemType.Nothing or CarryableItemType.Trash)
            && (playerController.IsLoadInTheWay || IsUnlocked(GrillRusherConsts.FIRST_CLEANING_FLAG_ID)) && hasNoCleanTable();
    }

    /// <summary>Good burgers and boxes are thrown away only where all trays are full.</summary>
    private async Task LeadToTaker(ITutorialEngine engine, Func<bool> isDone, CancellationToken ct)
    {
        var things = playerController.CarriedItemType;
        foreach (var (target, taker) in engine.FindTaker(things, playerController.PlayerPosition))
        {
            string text = taker.ItemType == CarryableItemType.Anything ? "Hands full! Empty them at the trash can"
                : $"Hands full! Put the {(things == CarryableItemType.Burger ? "burgers" : "boxes")} down at the arrow";
            var isWanted = new ReactiveProperty<bool>(false);
            target.Setup(isWanted);
            await LeadAside(text, target, isWanted, () => isDone() || !taker.HasRoomFor(things), ct);
            return;
        }

        await Wait.NextFrame(ct);
    }

    private async Task LeadAside(
        string text, IWaypointGuideTarget place, ReactiveProperty<bool> isWanted, Func<bool> isDone, CancellationToken ct)
    {
        _isLedAside.Value = true;
        _asideText.Value = text;
        try { await Guide(place, isWanted, () => !CanGoAside || isDone(), ct); }
        finally
        {
            _asideText.Value = "";
            _isLedAside.Value = false;
        }
    }
}
