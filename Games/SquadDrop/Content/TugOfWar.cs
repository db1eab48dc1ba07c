namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// While no fighter is out, the garrisons of both castles pull at a rope in the middle. Whoever comes to fight sends them to their castles, from
/// where some cheer for their people around the lane and pelt the others, each as long as nobody fights at his place.
/// What follows a victory belongs to those who fought.
/// </summary>
internal sealed class TugOfWar : Component
{
    private const string Pull = "Pull", Watch = "Watch", Going = "Going";
    private const int Each = 3;
    private const float Size = 1.06f, Aside = -.36f, Slant = -12, First = .66f, Apart = .69f, ToUs = 32, HeadToUs = 30;
    private const float FirstThrow = 1.6f, BetweenThrows = 3.3f, Later = .7f;
    private const float Calm = .8f, HopSeconds = .55f, HopHeight = 1.3f, Sway = .24f, SwaySpeed = 1.5f;

    private const float GreensLook = 130, RedsLook = 205;

    /// <summary>
    /// Where they watch from: beside the lane, or one takes them for fighters who stand idle. Whoever has no place goes home.
    /// </summary>
    private static readonly Vector3[] Reds = [new(2.1f, 0, 1.1f), new(-2.6f, 0, 4.7f)];

    private Vector3[] Greens => [new(-2.7f, 0, 1.7f), Stronghold.Gunner(Season), new(-2.42f, 0, -1.6f)];

    /// <summary>
    /// Fighters need so much room at his sides and before him, and more behind him, where he would hide them. So many seconds after them he is back.
    /// </summary>
    private const float Room = 1.15f, Behind = 2.6f, Returns = 1.6f, VanishSeconds = .09f;

    private static readonly MeshRecipe Rope = new("Tug Rope", 260, static () => new Shape(
        Kit.Tube([new(-2.6f, 0, 0), new(-1.3f, .015f, 0), new(1.3f, .015f, 0), new(2.6f, 0, 0)], .055f, 7).Paint(0xE8B878),
        Kit.Plate([new(-.13f, 0), new(.13f, 0), new(0, -.42f)], .05f).Paint(Palette.Yellow)));

    /// <summary>Leans back with both hands at the rope, and digs the heels in.</summary>
    private static readonly Clip Heave = new Clip(Pull, 1.1f, loops: true) { FadeIn = .12f }
        .Turn("Rig", [(0, new(-14, 0, 0)), (.4f, new(-25, 0, 0)), (1, new(-14, 0, 0))])
        .Turn("Arm.L", [(0, new(-72, 0, 12)), (.4f, new(-60, 0, 12)), (1, new(-72, 0, 12))])
        .Turn("Arm.R", [(0, new(-78, 0, -12)), (.4f, new(-66, 0, -12)), (1, new(-78, 0, -12))])
        .Turn("Leg.L", [(0, new(-24, 0, 0)), (.4f, new(-10, 0, 0)), (1, new(-24, 0, 0))])
        .Turn("Leg.R", [(0, new(6, 0, 0)), (.4f, new(18, 0, 0)), (1, new(6, 0, 0))])
        .Turn("Head", [(0, new(-10, 0, -4)), (.4f, new(-4, 0, 5)), (1, new(-10, 0, -4))]);

    private static readonly StateTable Moves = new StateTable().Add(Pull, Heave).Add(Watch, FigureClips.Cheer)
        .Go(Pull, Watch, When.On(Going)).Go(Watch, Pull, When.Off(Going)).AddTriggered(Pelting.Throw, FigureClips.Throw, next: Watch);

    /// <summary>Before the snowmen, who stand on the ice in some battles.</summary>
    private Vector3 Middle => Season.IsWinter ? new(Aside + .12f, 0, 0) : new(Aside, 0, .9f);

    private readonly List<Puller> pullers = [];
    private SceneObject team = null!, rope = null!;
    private float calmSince, whole;
    private bool isWatching, hasBegun;

    public required SquadDropEngine Engine { get; init; }
    public required Season Season { get; init; }

    /// <summary>Then nobody has to defend the castle from its tower.</summary>
    public required Func<bool> IsCaptainOut { get; init; }

    protected override void OnCreated()
    {
        rope = new("Rope", new Vector3(0, .5f * Size, 0)) { Rope.Drawn() };
        team = new("Tug of War", Middle, new(0, Slant, 0)) { rope };
        Object.Add(team);
        foreach (int side in FigureParts.Sides)
            for (int i = 0; i < Each; i++)
            {
                var colour = side < 0 ? Team.Own : Team.Foe;
                var figure = PlainFigure.Create(Outfit.Guest(i * 3 + side + 2) with { Shirt = colour, Hair = Hairs.Short }, "Puller");
                figure.FindDeep("Prop Slot")!.Add(new SceneObject("Hat") { (i == 1 ? Season.Band : Season.Helmet).Drawn(colour) });
                figure.FindDeep("Neck")!.Transform.LocalAngles = new(0, -side * HeadToUs, 0);
                figure.Transform.LocalScale = new(Size);
                var moves = new Animator(Moves);
                figure.Add(moves);
                figure.Add(new ContactShade { Radius = .42f * Size, Floor = 0 });
                team.Add(figure);
                var puller = new Puller(figure.Transform, moves, side, i);
                pullers.Add(puller);
                if (i < Seats(side).Length)
                    figure.Add(new Pelting
                    {
                        Engine = Engine, Season = Season, Moves = moves, IsOwn = side < 0, First = FirstThrow + (side + i) * Later,
                        Every = BetweenThrows + i * Later, IsReady = () => isWatching && !puller.IsAway,
                        Rival = () => pullers.Find(other => other.Side != side && other.Seat is not null && !other.IsAway)?.Place,
                    });
                (figure.Transform.LocalPosition, figure.Transform.LocalAngles) = AtRope(side, i);
            }
    }

    protected override void OnStarted() => whole = Engine.PlayerBase!.Health;

    protected override void OnUpdate()
    {
        if (IsFought()) calmSince = Clock.Time;
        if (hasBegun && !Engine.GameActive)
        {
            team.Transform.TweenScale(0, HopSeconds / 2);
            Enabled = false;
            return;
        }

        hasBegun = Engine.GameActive;
        bool watches = Clock.Time - calmSince < Calm && calmSince > 0;
        if (watches != isWatching) Change(watches);
        if (isWatching) MakeRoom();
        else team.Transform.Position = Vector3.Transform(new(Sway * MathF.Sin(Clock.Time * SwaySpeed), 0, 0), team.Transform.Rotation)
            + Middle;
    }

    private static (Vector3 Place, Vector3 Angles) AtRope(int side, int number) =>
        (new(side * (First + number * Apart), 0, .1f), new(0, -side * (90 + ToUs), 0));

    private bool IsFought()
    {
        foreach (var unit in Engine.Units)
            if (!unit.Base && !unit.IsRooted) return true;
        return false;
    }

    private void Change(bool watches)
    {
        isWatching = watches;
        rope.Transform.KillTweens();
        rope.Transform.TweenScale(watches ? 0 : 1, watches ? HopSeconds / 3 : HopSeconds);
        foreach (var puller in pullers)
        {
            var (place, moves, side, number) = (puller.Place, puller.Moves, puller.Side, puller.Number);
            place.KillTweens();
            moves.Set(Going, watches);
            var (goal, angles) = AtRope(side, number);
            puller.Seat = watches && number < Seats(side).Length ? Seats(side)[number] : null;
            puller.IsAway = watches && puller.Seat is null;
            place.TweenScale(puller.IsAway ? 0 : Size, HopSeconds);
            if (puller.IsAway) continue;
            if (puller.Seat is { } seat)
            {
                goal = Vector3.Transform(seat - team.Transform.Position, Quaternion.Inverse(team.Transform.Rotation));
                angles = new(0, side < 0 ? GreensLook : RedsLook, 0);
            }

            place.TweenLocalJump(goal, HopHeight, HopSeconds);
            place.TweenLocalRotate(angles, HopSeconds);
        }
    }

    private void MakeRoom()
    {
        foreach (var puller in pullers)
        {
            if (puller.Seat is not { } seat) continue;
            if (IsTaken(seat)) puller.FreeAt = Clock.Time + Returns;
            bool isAway = Clock.Time < puller.FreeAt;
            if (isAway == puller.IsAway) continue;
            puller.IsAway = isAway;
            puller.Place.CompleteTweens();      // who still hops to his seat would grow again
            puller.Place.TweenScale(isAway ? 0 : Size, VanishSeconds);
        }
    }

    private bool IsTaken(Vector3 seat)
    {
        if (seat.Y > 0) return IsCaptainOut() || Engine.PlayerBase == null || Engine.PlayerBase.Health <= whole * Stronghold.GunnerFalls;
        foreach (var unit in Engine.Units)
        {
            var way = unit.Transform.Position - seat;
            if (!unit.Base && MathF.Abs(way.X) < Room && way.Z > -Room && way.Z < Behind) return true;
        }

        return false;
    }

    private Vector3[] Seats(int side) => side < 0 ? Greens : Reds;

    private sealed record Puller(Transform Place, Animator Moves, int Side, int Number)
    {
        /// <summary>Where he watches; none while he pulls, or if there is no place for him.</summary>
        public Vector3? Seat { get; set; }

        public bool IsAway { get; set; }

        public float FreeAt { get; set; }
    }
}
