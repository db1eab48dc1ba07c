namespace Quandrel.Playtest;

using System.Globalization;
using System.Numerics;
using Quandrel.GrillRush;
using Quandrel.GrillRush.Animations;
using Quandrel.GrillRush.Content;
using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.PileOfThings;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Utils;

/// <summary>Runs the restaurant as a person would: walks where something is to be done, stands still to pay, carries, serves and cleans up.</summary>
public sealed class Waiter(Player player)
{
    private const float Near = 0.35f;

    /// <summary>Somebody may already work there.</summary>
    private const float AtWork = 0.65f;

    /// <summary>What he says to whatever is given. Chests for which there is no room are thrown away.</summary>
    private static readonly string[] Answers = ["Yes, throw it away", "Throw it away", "Continue", "Send home", "Take Boost"];

    private static readonly string[] Grills = ["Burger Machine 1", "Burger Machine 2", "Burger Machine 3"];

    public Transform Body { get; } = Scenes.Find<GrillRushPlayerCharacterBehaviour>()!.Transform;

    /// <summary>How many things lie in the arms.</summary>
    public int Load => Body.Object.FindDeep("Load")!.Children.Count;

    public static int Pile(string id) => Scenes.FindAll<PileOfThings>(includeInactive: true).Find(pile => pile.Id == id)!.Amount;

    public static bool IsOpen(string item, int level = 1) => Item(item).UpgradeLevel >= level;

    public Task Go(Vector3 place, float near = Near) => player.FindWay(Body, place, near, 60);

    /// <summary>To a place of a thing, by its path in the scene.</summary>
    public Task Go(string item, string part) => Go(Place(item, part));

    /// <summary>Until the play ends, takes what is given on the way: with one hand, while the other walks. A tap that misses is made again.</summary>
    public static async Task TakeGifts(Player player)
    {
        while (true)
        {
            await player.Rest(1);
            if (Array.Find(Answers, static answer => Sight.FindButton(answer) is not null) is not { } answer) continue;
            await player.Rest(0.5);
            if (Sight.FindButton(answer) is { } button) await player.Tap(Sight.PlaceOf(button));
        }
    }

    public Task Enter(string office) => Go(office, "Unlocked/Zone");

    /// <summary>Four burgers to the packing table, the box to the window, and the window tended until a car has it.</summary>
    public async Task SellBox()
    {
        await Drop();
        while (Pile("Packed Boxes") == 0)
        {
            await TakeBurgers();
            await BringBurgers(GrillRusherConsts.PACKING_TABLE_ID);
            await Go(Place(GrillRusherConsts.PACKING_TABLE_ID, "Unlocked/Packing Place"), AtWork);
            await player.Rest(1.5);
        }

        await Drop();
        await Go(GrillRusherConsts.PACKING_TABLE_ID, "Unlocked/BurgerBox Source");
        await player.Until(() => Load > 0, "a box in the arms");
        await Go(GrillRusherConsts.DRIVE_THRU_COUNTER_ID, "Unlocked/BurgerBox Tray");
        await player.Until(() => Load == 0, "the box at the window");
        await Go(Place(GrillRusherConsts.DRIVE_THRU_COUNTER_ID, "Unlocked/Window Place"), AtWork);
        await player.Rest(15);
    }

    /// <summary>The staff may have been quicker.</summary>
    private async Task Give(double seconds, Func<bool> condition)
    {
        double until = Clock.Time + seconds;
        while (!condition() && Clock.Time < until) await player.Rest(0.1);
    }

    private Task Drop() => Load > 0 ? ThrowAway() : Task.CompletedTask;

    /// <summary>Stands on the spot until all is paid, and earns what is missing.</summary>
    public async Task Buy(string item, int level = 1)
    {
        while (!IsOpen(item, level))
        {
            string spot = level == 1 ? "For Sale/Pay" : "Upgrade";
            await player.Until(() => Item(item).Object.Find(spot) is { IsActive: true }, $"\"{item}\" for sale");
            int missing = Item(item).NextCost.Match(static cost => cost, static () => 0) - Item(item).UnlockData.CurrentValue.SpentCurrency;
            await Earn(missing);
            if (Vector3.Distance(Body.Position, Place(item, spot)) < 1.5f) await Go(FloorPlan.InsideStart);      // one pays on arrival only
            await Go(Place(item, spot), 0.6f);
            await player.Until(() => IsOpen(item, level) || Money == 0, $"\"{item}\" to be paid", 10);
            if (!IsOpen(item, level)) await player.Rest(2);      // the last note may have been enough
        }
    }

    /// <summary>Serves guests until the purse holds enough.</summary>
    public async Task Earn(int money)
    {
        if (Money < money) await player.Rest(1.5);       // the bar counts up to what there is
        double until = Clock.Time + 900;
        while (Money < money)
        {
            if (Clock.Time > until) throw new PlayException($"{money} notes cannot be earned");
            await Work();
        }
    }

    /// <summary>The most urgent thing to do.</summary>
    public async Task Work()
    {
        if (Load > 0 && !HasBurgers) await ThrowAway();
        else if (DirtyTable() is { } dirty && Load == 0) await Tidy(dirty);
        else if (FullestMoney() is { } money) await Go(money);
        else if (Load > 0) await BringBurgers();
        else if (Pile("Cashier Tray") < 2 && Grill() is { } grill) await TakeBurgers(grill);
        else await Serve(4);
    }

    public async Task TakeBurgers(string grill = "Burger Machine 1", int count = 2)
    {
        await player.Until(() => Pile(grill) >= count, "burgers on the grill");
        await Go(grill, "Unlocked/Burger Source");
        await Give(3, () => Load > 0);
        await player.Rest(0.7);
    }

    public async Task BringBurgers(string item = GrillRusherConsts.CASHIER_COUNTER_ID)
    {
        await Go(item, "Unlocked/Burger Tray");
        await player.Rest(0.3 + Load * 0.12);
    }

    public async Task Serve(float seconds)
    {
        bool isSomebodyThere = Item(GrillRusherConsts.CASHIER_COUNTER_ID).Object.GetInChildren<EmployeeAnimationBehaviour>() != null;
        await Go(Place(GrillRusherConsts.CASHIER_COUNTER_ID, isSomebodyThere ? "Unlocked/Burger Tray" : "Unlocked/Cashier Place"), AtWork);
        await player.Rest(seconds);
    }

    public async Task Tidy(string table)
    {
        await Go(table, "Unlocked/Trash Source");
        await Give(3, () => Load > 0);
        await Drop();
    }

    public async Task ThrowAway()
    {
        await Go(Scenes.Find<TrashCan>()!.Transform.Position, 1.1f);
        await player.Until(() => Load == 0, "empty hands", 20);
    }

    /// <summary>As the top bar shows it: "12.3K" for many.</summary>
    public static int Money
    {
        get
        {
            string text = Scenes.Find<MilestoneBarUIRoot>()?._customCurrencySpriteAndText.Text.Text ?? "";
            bool isMany = text.EndsWith('K');
            return double.TryParse(text.TrimEnd('K'), CultureInfo.InvariantCulture, out double amount) ? (int)(amount * (isMany ? 1000 : 1)) : 0;
        }
    }

    /// <summary>Notes on the floor.</summary>
    public static int Lying => Scenes.FindAll<MoneyProvider>().Sum(static money => money.Pile.Amount);

    public static Vector3 Find(string name) => Scenes.FindObject(name)!.Transform.Position with { Y = 0 };

    private bool HasBurgers => Body.Object.FindDeep("Load")!.Children is [{ Name: "Burger" }, ..];

    private static UnlockeableItemBehaviour Item(string name) =>
        Scenes.FindAll<UnlockeableItemBehaviour>(includeInactive: true).Find(item => item.UnlockName == name)!;

    private static Vector3 Place(string item, string part) => Item(item).Object.Find(part)!.Transform.Position with { Y = 0 };

    private static string? Grill() => Array.Find(Grills, static grill => IsOpen(grill) && Pile(grill) >= 2);

    private static string? DirtyTable()
    {
        var table = Scenes.FindAll<CustomerTable>().Find(static table => table.HasTrash);
        return table == null ? null : $"Table {table.TableNumber}";
    }

    private static Vector3? FullestMoney()
    {
        var money = Scenes.FindAll<MoneyProvider>().Where(static money => money.Pile.Amount >= 10).MaxBy(static money => money.Pile.Amount);
        return money == null ? null : money.Transform.Position;
    }
}
