/*
 * Puts together the stations. A station method first makes its piles and its spots for bringing,
 * taking and working, since the components they give out are what the station's parts are wired
 * with; then it hands everything to ForSale, whose Build hides it until it is bought. What belongs
 * on the finished object, or under one of its children, is added after Build. The trash can is not
 * for sale and takes no part in this. Places within a station are seen from the station, not from
 * the room. Offices borrows Block and Standing from here.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;

/// <summary>The stations: grills, the counter, the packing table and the window for cars.</summary>
internal static class Kitchenware
{
    /// <summary>
    /// Worktop is the height at which goods stand on a counter. Wide is the gap between burgers
    /// side by side: two in a row span one Wide, the four of the cashier's tray span three.
    /// </summary>
    private const float Worktop = 0.96f, Wide = 0.42f;

    /// <summary>Close to the worktop: whoever only runs past takes no burgers along.</summary>
    public const float GrillReach = -1;

    /// <summary>Around the mat there, so that whoever has a foot on it has come for burgers.</summary>
    private const float AroundMat = 0.3f;

    private static readonly ParticleStyle Steam = new()
    {
        Mesh = Diner.Puff, Pass = DrawPass.Soft, Size = 0.42f, SizeSpread = 0.3f, Speed = 0.55f, Spread = 24, Gravity = -0.6f,
        Life = 1.25f, Radius = 0.3f,
        Rate = 8, Growth = 2.1f, Spin = 30, Colours = [Rgba.White.Fade(0.5f), Rgba.White.Fade(0.35f)],
    };

    /// <summary>
    /// A closed spindle: its radius grows from 0 to 0.3 at a height of 0.2, and it comes to a point
    /// at 1. It is not painted here; its colours come from Fire.
    /// </summary>
    private static readonly MeshRecipe Flame = new("Grill Flame", 200, static () =>
        Kit.Lathe([(0, 0, 0), (.3f, .2f, .1f), (.22f, .5f, .3f), (0, 1, 0)], 8, null, 1).TintA());

    private static readonly ParticleStyle Fire = new()
    {
        Mesh = Flame, Size = .46f, SizeSpread = .35f, Speed = .4f, Spread = 12, Gravity = -.8f, Life = .55f, Radius = .3f, Rate = 12, Growth = .6f,
        Spin = 0, Glow = 1, Colours = [Palette.Yellow, Palette.Orange, 0xFF7A2E],
    };

    /// <summary>It is heard as long as it makes burgers; hot it stays.</summary>
    private static readonly StateTable Cooking = new StateTable()
        .Add("Full", new Clip("Full", 1).Switch("Sizzling", (0, false)))
        .AddWhile("isActive", new Clip("Cooking", 1, loops: true).Switch("Sizzling", (0, true)));

    /// <summary>A grill with a worktop on its right, on which burgers are stacked. Its front looks to the south.</summary>
    public static SceneObject Grill(int number, Vector3 place)
    {
        // Names the pile as well as the sale, where it becomes the unlock name: two grills with
        // the same number would share one.
        string id = $"Burger Machine {number}";
        // Made apart from the stove because the spot for taking burgers needs this very animator
        // too.
        var animator = new Animator(Cooking);
        var stove = Standing(Kitchen.Grill, default, new(2.4f, 1.4f));
        for (int i = -1; i <= 1; i++) stove.Add(Hot(new(i * 0.56f, 0.9f, 0.1f)));
        // Both clips of Cooking switch this child by its name, so the two names must stay the
        // same.
        stove.Add(new SceneObject("Sizzling") { new Sizzling() });
        stove.Add(animator);
        // on the grill that has stopped: on the worktop it would hang on the face of whoever comes for burgers
        var full = WorldPanel.WithText(
            "Full", new Label("<sprite name=\"Burger\">MAX", Theme.Floating(38, Theme.Stop)), new Vector3(-0.1f, 0.38f, -0.8f));
        full.SetActive(false);
        // 2 by 2 by 2 are 8 burgers, as many as the storage holds at its first level; the 24 of
        // the last level make six layers.
        var pile = Stock.Pile(id, Goods.Burger, Goods.BurgerHeight, new(1.65f, Worktop, 0), new(Wide, Wide), 2, 2, 2, out var burgers);
        // The mat is 1.4 square around z = -1. The spot grows by 0.3 to the left, the right and
        // the south, but not towards the grill: it is 1.7 deep around -1.15, so it reaches from -2
        // to -0.3, and -0.3 is where the mat ends too.
        var source = Stock.TakeFrom(
            burgers, CarryableItemType.Burger, new(1.5f, 0, GrillReach - AroundMat / 2), new(1.4f + 2 * AroundMat, 1.4f + AroundMat), out _, animator,
            full);
        // One solid block serves stove and worktop, from x = -1.15 to 2.25. Intervals and storage
        // capacities both have four entries, one for each level; a further level needs both.
        return new ForSale(id, place)
        {
            Looks =
            [
                stove, Look(Diner.Hood, new(0, 2.15f, 0.15f)), Standing(Kitchen.ShortCounter, new(1.65f, 0, 0), new(1.7f, 1.5f)),
            ],
            Works = [pile, source, full],
            Solids = [Block(0.55f, 0, 3.4f, 1.05f)],
            Parts = [new StorageUpgradeBehaviour { _storage = burgers, _storageCapacitiesByLevel = [8, 12, 16, 24] }],
            PayAt = new(0.3f, 0, -1.2f), StepAside = new(0.4f, 0, -1.6f), Preview = Spots.Preview(0.5f, (Kitchen.Grill, 0, 0)),
            UpgradeAt = new(-0.35f, 0, -1.55f), Intervals = [2000, 1700, 1400, 1100], UpgradeSign = Spots.Sign("Fire"),
            IsPaidOnGroundOnly = true,
        }.Build();
    }

    /// <summary>Flames and steam.</summary>
    private static SceneObject Hot(Vector3 place) => new("Fire", place)
    {
        new Particles { Style = Fire, IsEmitting = true }, new SceneObject("Steam") { new Particles { Style = Steam, IsEmitting = true } },
    };

    /// <summary>Guests stand on its south side. The register is in its middle, the tray on its right.</summary>
    public static SceneObject CashierCounter(out Guides guides)
    {
        const float toRegister = 2.4f;
        // From the spots behind the counter back over its middle, and lower: a spot at z = 1.25
        // gets its arrow at z = 0.
        var overCounter = new Vector3(0, -0.8f, -1.25f);
        var at = FloorPlan.Counter;
        const int wide = 4, deep = 2;
        var tray = Stock.Pile(      // one layer is seen of it, however much there is: who brings burgers is seen over them
            "Cashier Tray", Goods.Burger, Goods.BurgerHeight, new(1.25f, Worktop + 0.04f, 0), new(3 * Wide, Wide), wide, deep, 3, out var burgers,
            wide * deep);
        var money = Stock.Money("Cashier Money", new(-2.75f, 0, -0.2f), out var takings);
        // The floor plan counts from the room, but children count from the counter, hence the
        // subtraction.
        var workplace = Spots.Workplace("Cashier Place", FloorPlan.CounterWork - at, out var workForce);
        var put = Stock.PutOn(burgers, CarryableItemType.Burger, new(1.25f, 0, 1.25f), new(1.5f, 1.3f), out var sink, overCounter);
        // The box grows by 2.4 and its centre moves by half of that, so the right edge stays and
        // only the left one moves. Around x = 1.25 it reached from 0.5 to 2; now it begins at
        // -1.9, beyond the register at -1.2.
        var all = put.Require<BoxCollider>();       // who brings burgers to the register has brought them to the counter
        (all.Size, all.Centre) = (all.Size + new Vector3(toRegister, 0, 0), all.Centre - new Vector3(toRegister / 2, 0, 0));
        workplace.Add(Spots.Guide("Work Guide", default, out guides.Work, aside: overCounter));
        money.Add(Spots.Guide("Money Guide", default, out guides.Money, Spots.OverMoney));
        guides.Takings = takings;
        // The same two signs go under the upgrade spot and to the behaviour that is added below,
        // so they are made before either.
        var (employee, faster) = (Spots.Sign("Worker"), Spots.Sign("Bolt"));
        // StepAside leads north, to the side where one works; the default would put the player
        // among the guests. The parts get the sink, the takings and the work force made above,
        // which is what joins the separate spots into one counter.
        var counter = new ForSale(GrillRusherConsts.CASHIER_COUNTER_ID, at)
        {
            Looks =
            [
                Standing(Kitchen.Counter, new(-0.65f, 0, 0), new(3.1f, 1.6f)), Standing(Kitchen.ShortCounter, new(1.25f, 0, 0), new(1.9f, 1.6f)),
                Look(Kitchen.Register, new(-1.2f, Worktop, 0.05f), 180), Look(Kitchen.Tray, new(1.25f, Worktop, 0)),
            ],
            Works = [tray, put, workplace, money], Solids = [Block(0, 0, 3.8f, 0.95f)],
            Parts = [new CustomerCounter { _sinkOfItems = sink, _moneyProvider = takings, _workForceBehaviour = workForce }],
            PayAt = new(0, 0, 0.2f), UseAt = new(1.25f, 0, 1.25f), ArrowAside = overCounter,
            StepAside = new(-0.4f, 0, 1.4f),
            Preview = Spots.Preview(0.5f, (Kitchen.Counter, 0, 0)),
            UpgradeAt = new(-3.7f, 0, 0.6f), Intervals = [1500, 1200, 900, 600], UpgradeSign = new("Signs") { employee, faster },
            IsPaidOnGroundOnly = true,
        }.Build();
        // Parts would end up under the unlocked content. This goes on the station itself, where
        // Build has put the upgrade behaviour.
        counter.Add(new CounterEmployeeUpgradeBehaviour
        {
            _employeeTemplate = Cashier.AtCounter, _employeeIcon = employee, _otherUpgradeIcon = faster, _workForceBehaviour = workForce,
        });
        // Build makes this child only if there are Intervals; without them nothing would be found
        // here and the call would throw.
        counter.Find("Upgrade")!.Add(Spots.Guide("Upgrade Guide", default, out guides.Upgrade, hasGround: false));
        return counter;
    }

    /// <summary>Four burgers become a box: the tray on its left, the boxes on its right. Its front looks to the south.</summary>
    public static SceneObject PackingTable(out ConversionCounter table, out Shared.WaypointGuide.WaypointGuideTarget guide)
    {
        var tray = Stock.Pile("Packing Tray", Goods.Burger, Goods.BurgerHeight, new(-1.05f, Worktop, 0), new(Wide, Wide), 2, 2, 5, out var burgers);
        var boxes = Stock.Pile("Packed Boxes", Goods.Box, Goods.BoxHeight, new(1.05f, Worktop, 0), new(0.1f, 0.1f), 1, 1, 8, out var packed);
        // It ends at x = -0.5 and the spot for taking begins at 0.25, so who stands between them
        // neither gives burgers nor takes boxes, but is still at the workplace.
        var put = Stock.PutOn(burgers, CarryableItemType.Burger, new(-1.05f, 0, -1.2f), new(1.1f, 1.3f), out var sink);
        var take = Stock.TakeFrom(packed, CarryableItemType.BurgerBox, new(1.15f, 0, -1.2f), new(1.8f, 1.3f), out var provider);
        
        // As wide as the table, so that whoever brings burgers, or waits for the box, packs it.
        var workplace = Spots.Workplace("Packing Place", new(0.05f, 0, -1.25f), out var workForce, 1.2f);
        // The table needs the transform of this box and the template for others, so the box comes
        // first.
        var crate = OpenBox.Create();
        crate.Transform.LocalPosition = new(0, Worktop, 0);
        table = new ConversionCounter
        {
            _sinkOfItems = sink, _itemProvider = provider, _workForceBehaviour = workForce, _crateTemplate = OpenBox.Template,
            _crate = crate.Transform,
        };
        var (employee, faster) = (Spots.Sign("Worker"), Spots.Sign("Bolt"));
        var built = new ForSale(GrillRusherConsts.PACKING_TABLE_ID, FloorPlan.PackingTable)
        {
            Looks = [Standing(Kitchen.Counter, default, new(3.1f, 1.6f)), Look(Kitchen.Tray, new(-1.05f, Worktop, 0))],
            Works = [tray, boxes, put, take, workplace], Solids = [Block(0, 0, 2.7f, 0.95f)], Parts = [table],
            PayAt = new(0, 0, -1.1f), UseAt = new(0.4f, 0, -1.2f), StepAside = new(0, 0, -1.7f),
            Preview = Spots.Preview(0.75f, (Kitchen.BurgerBox, 0, 0)),
            UpgradeAt = new(-2.0f, 0, -2.7f), Intervals = [800, 700, 550, 400], UpgradeSign = new("Signs") { employee, faster },
        }.Build();
        // There it is hidden until the table is bought. As it is not among the Looks, the unlock
        // animation does not handle it.
        built.Find("Unlocked")!.Add(crate);
        built.Add(new CounterEmployeeUpgradeBehaviour
        {
            _employeeTemplate = Cashier.AtPackingTable, _employeeIcon = employee, _otherUpgradeIcon = faster, _workForceBehaviour = workForce,
        });
        // The same place as the spot for bringing burgers; they have to move together.
        built.Add(Spots.Guide("Packing Guide", new(-1.05f, 0, -1.2f), out guide));
        return built;
    }

    /// <summary>A hatch in the east wall; until it is bought the wall is whole.</summary>
    public static SceneObject Window(out Shared.WaypointGuide.WaypointGuideTarget work)
    {
        var at = FloorPlan.Window;
        // West, the negative x, is indoors: people bring boxes and work there, while the tray lies
        // in the hatch itself.
        var tray = Stock.Pile("Window Tray", Goods.Box, Goods.BoxHeight, new(0.1f, 1.04f, -0.6f), new(0.1f, 0.1f), 1, 1, 8, out var boxes);
        var put = Stock.PutOn(boxes, CarryableItemType.BurgerBox, new(-1.2f, 0, -1.35f), new(1.5f, 1.1f), out var sink);
        var workplace = Spots.Workplace("Window Place", FloorPlan.WindowWork - at, out var workForce, 0.6f);
        workplace.Add(Spots.Guide("Work Guide", default, out work));
        var (employee, faster) = (Spots.Sign("Worker"), Spots.Sign("Bolt"));
        // Works must stay above Parts: the initializer runs from top to bottom, and the money pile
        // in Works gives out the takings that the counter in Parts uses. Before is a function
        // because Build calls it twice, once for the locked state and once for the hidden one, and
        // each needs an object of its own.
        var window = new ForSale(GrillRusherConsts.DRIVE_THRU_COUNTER_ID, at)
        {
            Looks = [Look(Diner.Hatch, new(0.15f, 0, 0), 90)],
            Works = [tray, put, workplace, Stock.Money("Window Money", new(-0.9f, 0, -3.1f), out var takings)],
            Solids = [Block(0.15f, 0, 0.5f, 2.4f)], Before = static () => Room.Parapet(0.15f, 0, 2, 90),
            Parts = [new CustomerCounter { _sinkOfItems = sink, _moneyProvider = takings, _workForceBehaviour = workForce }],
            PayAt = new(-1.3f, 0, 0), UseAt = new(-1.2f, 0, -1.35f), StepAside = new(-1.6f, 0, 0),
            Preview = Spots.Preview(0.3f, (Vehicles.Car, 0, 0)),
            UpgradeAt = new(-2.4f, 0, -1.6f), Intervals = [1500, 1200, 900, 600], UpgradeSign = new("Signs") { employee, faster },
        }.Build();
        window.Add(new CounterEmployeeUpgradeBehaviour
        {
            _employeeTemplate = Cashier.AtWindow, _employeeIcon = employee, _otherUpgradeIcon = faster, _workForceBehaviour = workForce,
        });
        return window;
    }

    public static SceneObject TrashCan(out Shared.WaypointGuide.WaypointGuideTarget guide)
    {
        // The trigger reaches from 1.1 before the can to 0.85 behind it: 1.95 deep, with its
        // centre at -0.125. The guide stands 0.9 before the can, within that reach, and its arrow
        // is moved back by as much, so that it hangs over the can.
        const float before = 1.1f, mat = 0.9f;
        var can = new TrashCan { _trashChute = new(0, 0.6f, 0) };
        var built = Standing(Kitchen.TrashCan, FloorPlan.TrashCan, default);
        built.Add(can);
        // Sink and trigger sit on the same object, and the can serves as the pile for whatever is
        // brought.
        built.Add(new ItemSink { _pile = can, _sinkedItem = CarryableItemType.Anything });
        // Who stands before it seems to stand at it. Nobody who passes loses his burgers.
        built.Add(new BoxCollider { IsTrigger = true, Size = new(1.7f, 3, .85f + before), Centre = new(0, 1, (.85f - before) / 2) });
        // On a child, so that what stops people stays apart from the trigger that notices them.
        built.Add(new SceneObject("Solid") { new CapsuleCollider { Radius = 0.32f, Height = 2, Centre = new(0, 1, 0) } });
        built.Add(Spots.Guide("Guide", new(0, 0, -mat), out guide, 1.9f, aside: new(0, 0, mat)));
        return built;
    }

    /// <summary>What the lesson shows at the counter.</summary>
    public struct Guides
    {
        /// <summary>
        /// CashierCounter must fill all four before it returns. Upgrade comes last, since its spot
        /// exists only after Build.
        /// </summary>
        public Shared.WaypointGuide.WaypointGuideTarget Work, Money, Upgrade;
        public MoneyProvider Takings;
    }

    /// <summary>
    /// It stands on the floor: the centre is at half the height, so it reaches from 0 up to the
    /// height. It is no trigger, so it blocks.
    /// </summary>
    public static BoxCollider Block(float x, float z, float wide, float deep, float height = 2) =>
        new() { Size = new(wide, height, deep), Centre = new(x, height / 2, z) };

    /// <summary>
    /// The object is named after its mesh; the turn is in degrees around the upright axis.
    /// </summary>
    public static SceneObject Look(MeshRecipe mesh, Vector3 place, float turn = 0, Rgba? tint = null) =>
        new(mesh.Name, place, new(0, turn, 0)) { mesh.Drawn(tint) };

    /// <summary>
    /// The shade is the width and depth of the footprint and sits on the same object, so it shows
    /// and hides with the mesh.
    /// </summary>
    public static SceneObject Standing(MeshRecipe mesh, Vector3 place, Vector2 shade, Rgba? tint = null)
    {
        var standing = Look(mesh, place, 0, tint);
        standing.Add(new ContactShade { Sides = shade });
        return standing;
    }
}
