/*
 * Plays the restaurant by buying, round after round, the cheapest thing that can be paid for at
 * that moment. The scene itself is the only plan: Next looks it over afresh on each read, IsDone
 * ends the play when it finds nothing, and PlayRound hands what it found to a Waiter, who earns
 * the money and pays. Begin sets a second task going beside the rounds, which taps away whatever
 * is offered.
 */
namespace Quandrel.Playtest;

using Quandrel.GrillRush;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>A round is the next thing that is bought for the restaurant, the cheapest first.</summary>
internal sealed class Serving() : Trade("Grill Rush", "GrillRush")
{
    private const float Detour = 15;

    /// <summary>The lesson is over, the third table stands.</summary>
    public override string Record => """
        {"Levels":[{"PileCounts":{"Burger Machine 1":8},"BoosterEndTimes":{},"CustomersAtTables":{},"Unlocks":[
        {"Name":"Entrance","UpgradeLevel":1},{"Name":"Table 1","UpgradeLevel":1},{"Name":"Burger Machine 1","UpgradeLevel":1},{"Name":"Cashier Counter","UpgradeLevel":2},
        {"Name":"Cleaning Unlock Flag 1","UpgradeLevel":1},{"Name":"Cashier Unlocked","UpgradeLevel":1},{"Name":"Table 2","UpgradeLevel":1},{"Name":"HR Office","UpgradeLevel":1},
        {"Name":"Upgrade Office","UpgradeLevel":1},{"Name":"Drive Thru Counter","UpgradeLevel":1},{"Name":"Packing Table","UpgradeLevel":1},{"Name":"Table 3","UpgradeLevel":1}],
        "Name":"Zuzaveduvu","GameCurrency":57,"Upgrades":{"CarryingCapacityUpgradeLevel":1,"MovementSpeedUpgradeLevel":2,"EarningsMultiplierLevel":1,"EmployeeAmountLevel":1},
        "SpawnedPowerups":{"Boosts":[]},"HasBeenGivenInitialMoney":true,"HasUnlockedCustomers":true,"HasUnlockedCarCustomers":true,"HasDoneFirstTrashUnlock":true,
        "HasSoldBurgerBox":true,"BurgersSold":67,"UnlockStars":55}],"LastLevel":"Zuzaveduvu","MilestoneLevel":2}
        """;

    public override IEnumerable<string> Sights
    {
        // ConvertAll builds the whole list before the chart is released at the end of the getter,
        // so the caller never reads from a released asset.
        get
        {
            using var order = Assets.Load<UnlockOrderChart>("GrillRush/UnlockOrderChart");
            return order.Result._prerequisitesAndUnlocks.ConvertAll(static step => step._unlock);
        }
    }

    /// <summary>Its prizes come seldom, and it earns ever more while all grows dearer: only the whole tells what it pays.</summary>
    public override float Minutes => 120;

    public override int Shifts => 2;

    public override bool IsDone => Next == null;

    /// <summary>
    /// An item counts only if it has a next cost and its paying spot is active: "For Sale/Pay" at
    /// level 0, "Upgrade" from level 1 on. Waiter.Buy picks the spot by the same rule, so both must
    /// change together. Prices are compared in full, without what was already paid in.
    /// </summary>
    private static UnlockeableItemBehaviour? Next => Scenes.FindAll<UnlockeableItemBehaviour>()
        .Where(static item => item.NextCost.HasValue && item.Object.Find(item.UpgradeLevel == 0 ? "For Sale/Pay" : "Upgrade") is { IsActive: true })
        .MinBy(static item => item.NextCost.Match(static cost => cost, static () => int.MaxValue));

    /// <summary>
    /// TakeGifts loops without end, so it is started and not awaited; awaiting it would keep Begin
    /// from ever finishing.
    /// </summary>
    public override void Begin(Player player) => Waiter.TakeGifts(player).Forget();

    /// <summary>
    /// A Waiter looks up the player's body as soon as it is constructed, so the character must be
    /// in the scene first.
    /// </summary>
    protected override bool CanBegin =>
        Scenes.Find<GrillRushPlayerCharacterBehaviour>() != null && Sight.FindButton("Send home") is null && Sight.Find("Loading") is null;

    /// <summary>
    /// Needs IsDone to be false, since Next is taken as present. A round not meant to be won rests
    /// 15 seconds first and then buys all the same.
    /// </summary>
    public override async Task PlayRound(Player player, bool wins)
    {
        if (!wins) await player.Rest(Detour);
        var next = Next!;
        // Buy wants the level to reach, not the present one: a thing at level 0 is bought to level
        // 1, one at level 1 is upgraded to level 2.
        await new Waiter(player).Buy(next.UnlockName, next.UpgradeLevel + 1);
    }
}
