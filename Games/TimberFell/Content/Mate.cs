namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.UI;

/// <summary>
/// An apprentice who practises on the next tree that we see: chips fly, but none has ever fallen to him. Where no tree is left he splits firewood on
/// a stump, and where there is none either he keeps his master company. He cheers when a tree comes down, and makes room for whoever means it.
/// </summary>
public sealed class Mate : Component
{
    private const string Chops = "Chops", Cheers = "Cheers";

    /// <summary>What is seen of the wood, from the lumberjack: to a side, beyond him, before him. A tree once begun may be further away.</summary>
    private const float Aside = 2.1f, Farthest = 5.6f, Nearest = -.2f, Longer = .5f;

    /// <summary>To his master there is room for a blow, to a tree for himself.</summary>
    private const float Masters = 2.2f, Apart = 1.6f, Bypass = 1.4f, Room = .6f, Besides = 1.05f, Before = .75f;

    private const float Best = 1.2f, StumpCost = 1.5f;

    private const float Size = .88f, Speed = 5.6f, Lost = 6, There = .12f, Turning = 12, Askance = 44, BetweenLooks = .1f;
    private const float CheerSeconds = 1.5f, ToUs = 180, MostHead = 52;

    /// <summary>However he runs, he shows us a cheek.</summary>
    private const float MostAway = 84;

    /// <summary>So much of the picture he needs to either side.</summary>
    private const float Wide = .5f;

    /// <summary>Whoever stands so near before him, as we see it, hides him, and so does a crown that he stands right before.</summary>
    private const float HidesAside = 1.25f, Hides = 2.4f, Under = -.6f;

    /// <summary>Before the mill he would hide it, and behind it lies the number of what is sold.</summary>
    private const float BeforeMill = -2.4f, BehindMill = 4.2f;

    /// <summary>Whoever was hidden takes his time, or he would come and go all the while.</summary>
    private const float StaysAway = .8f;

    /// <summary>So far beyond him an arrow would lie on his face.</summary>
    private const float BeforeArrows = 2;

    /// <summary>The load on his master's back is narrower and higher than anybody.</summary>
    private const float OnBack = .5f, LoadAside = 1, LoadHides = 4.5f;

    private const float OnStump = .64f, NextLog = .3f;
    private const int Splinter = 7;

    /// <summary>Where he walks when there is nothing to chop, and how much room he needs there.</summary>
    private const float Beside = 1.8f, Beyond = .8f, Elbows = .4f, Middle = .7f, Waves = 4;

    private static readonly Vector3 Upright = new(0, 0, 90);

    private static readonly Outfit Clothes = Outfit.Worker(4, Palette.Red) with
    {
        Clothes = FigureParts.Jumper, Shirt = Palette.Red, Trousers = Palette.BlueDark, Scarf = Palette.Yellow,
    };

    private static readonly StateTable Moves = FigureMoves.Gaits()
        .Add("Cheer", FigureClips.Cheer)
        .Go("Idle", "Cheer", When.On(Cheers)).Go("Cheer", "Run", When.On("moving")).Go("Cheer", "Idle", When.Off(Cheers));

    private static readonly StateTable Work = new StateTable()
        .Add("Free").AddWhile(Chops, AxeClips.Chop().Call<Swing>(AxeClips.Impact, static swing => swing.Land()));

    private readonly Collider[] near = new Collider[1];
    private TreeBehaviour? tree;
    private float side = 1, away, nextLook, gladUntil;
    private int standing;
    private MillFeel? mill;
    private LeadingArrows? arrows;
    private bool isAway, isBeside, isHere;
    private float splitAt, comesBack;

    /// <summary>His master, as he is seen; switched off while he sits in the car.</summary>
    public required SceneObject Figure { get; init; }

    public required TreeEngine Trees { get; init; }
    public required Animator Animator { get; init; }
    public required Transform Neck { get; init; }

    /// <summary>What he splits.</summary>
    public required SceneObject Log { get; init; }

    public required Particles Splinters { get; init; }

    private Transform Master => Figure.Transform;

    private Vector3 Stand => tree != null ? PlaceAt(tree, side) : PlaceBeside(side);

    public static SceneObject Build(SceneObject figure, TreeEngine trees)
    {
        var puppet = Art.Figure.Create(Clothes, "Mate");
        var animator = new Animator(Moves, Work);
        puppet.Find("Rig/Hips/Arm.R/Slot.R")!.Add(new SceneObject("Axe", Vector3.Zero, new(0, 35, 0), 1.2f) { Tools.Axe.Drawn() });
        var splinters = new Particles { Style = TreeParts.Chips };
        var log = new SceneObject("Firewood") { Timber.Billet.Drawn(TreeKind.Birch.Wood.Bark, TreeKind.Birch.Wood.Marks), splinters };
        var mate = new Mate
        {
            Figure = figure, Trees = trees, Animator = animator, Neck = puppet.FindDeep("Neck")!.Transform,
            Log = log, Splinters = splinters,
        };
        puppet.Add(log);
        puppet.Add(animator);
        puppet.Add(new Swing { Mate = mate });
        puppet.Add(new ContactShade { Radius = .42f, Floor = 0 });
        puppet.Add(mate);
        return puppet;
    }

    protected override void OnStarted() => (mill, arrows) = (Scenes.Find<MillFeel>(), new());

    protected override void OnLateUpdate()
    {
        if (Clock.Delta <= 0) return;
        if (Clock.Time >= nextLook) Look();
        bool isWanted = (tree != null || isBeside) && !isAway;
        if (isWanted && (!isHere || Vector3.Distance(Transform.Position, Stand) > Lost)) Transform.Position = Stand;
        isHere = isWanted && Clock.Time >= comesBack;
        Transform.LocalScale = new(isHere ? Size : 0);
        var way = isWanted ? Stand - Transform.Position : default;
        float far = way.Length();
        bool isMoving = far > There, isGlad = Clock.Time < gladUntil || tree == null && Clock.Time % Waves < Waves / 2;
        if (isMoving) Step(way * MathF.Min(1, Speed * Clock.Delta / far));
        Animator.Set("moving", isMoving);
        Animator.Set("running", isMoving);
        Animator.Set(Cheers, isGlad && !isMoving);
        Animator.Set(Chops, isWanted && !isMoving && !isGlad && tree != null);
        Log.SetActive(isWanted && !isMoving && tree != null && IsStump(tree));
        if (Log.ActiveSelf)
        {
            Log.Transform.Position = tree!.Transform.Position + new Vector3(0, OnStump, 0);
            Log.Transform.Angles = Upright;
            Log.Transform.LocalScale = new(Clock.Time > splitAt + NextLog ? 1 / Size : 0);
        }

        float wanted = isMoving ? Askew(MathF.Atan2(way.X, way.Z) * (180 / MathF.PI)) : isGlad || tree == null ? 0 : side * Askance;
        away = away.Nearing(wanted, Turning);      // past us, never with his back to us
        Transform.Angles = new(0, ToUs + away, 0);
        Neck.LocalAngles = new(-8, Math.Clamp(-away, -MostHead, MostHead) * .7f, 0);
    }

    private static float Askew(float course) => Math.Clamp(Angles3.Difference(ToUs, course), -MostAway, MostAway);

    /// <summary>Around his master, never through him.</summary>
    private void Step(Vector3 way)
    {
        var place = Transform.Position + way;
        var apart = (place - Master.Position) with { Y = 0 };
        float far = apart.Length();
        if (far is > 0 and < Bypass) place += apart * ((Bypass - far) / far);
        Transform.Position = place;
    }

    private void Look()
    {
        nextLook = Clock.Time + BetweenLooks;
        if (IsHidden(Transform.Position) || !IsWhole(Transform.Position)) comesBack = Clock.Time + StaysAway;      // elsewhere
        isAway = !Figure.IsActive || Scenes.Find<LevelRewardsUIRoot>() != null;
        int stand = 0;
        foreach (var one in Trees.Trees)
            if (one != null && one.IsStanding) stand++;
        if (stand == standing - 1) gladUntil = Clock.Time + CheerSeconds;
        standing = stand;
        if (tree != null && IsSeen(tree, Longer) && FindSide(tree) is { } still)
        {
            side = still;
            return;
        }

        tree = null;
        float best = float.MaxValue;
        foreach (var one in Trees.Trees)
        {
            if (one == null || !IsSeen(one, 0) || FindSide(one) is not { } free) continue;
            var way = one.Transform.Position - Master.Position;
            float cost = MathF.Abs(way.X) + MathF.Abs(way.Z - Best) + (IsStump(one) ? StumpCost : 0);
            if (cost >= best) continue;
            (tree, side, best) = (one, free, cost);
        }

        if (tree != null) return;
        if (!IsFree(side) && IsFree(-side)) side = -side;
        isBeside = IsFree(side);
    }

    /// <summary>A little before the tree, so that we see him strike.</summary>
    private static Vector3 PlaceAt(TreeBehaviour one, float which) =>
        one.Transform.Position with { Y = 0 } + new Vector3(which * Besides, 0, -Before);

    private Vector3 PlaceBeside(float which) => Master.Position with { Y = 0 } + new Vector3(which * Beside, 0, Beyond);

    private bool IsFree(float which) => IsWhole(PlaceBeside(which)) && !IsHidden(PlaceBeside(which))
        && Physics.OverlapSphere(PlaceBeside(which) + new Vector3(0, Middle, 0), Elbows, near, Layers.Pickable & ~Layers.Mask(Layers.Player)) == 0;

    /// <summary>Neither edge of the picture would cut whoever stands there.</summary>
    private static bool IsWhole(Vector3 place)
    {
        var aside = Stage.Current.Camera.Right * Wide;
        return WayOut.IsSeen(place - aside) && WayOut.IsSeen(place + aside);
    }

    private static bool IsStump(TreeBehaviour one) => !one.Object.ActiveSelf;

    private bool IsSeen(TreeBehaviour one, float longer)
    {
        var way = (one.Transform.Position - Master.Position) with { Y = 0 };
        return (one.IsStanding || IsStump(one)) && !one.IsGolden
            && MathF.Abs(way.X) < Aside + longer && way.Z > Nearest - longer && way.Z < Farthest + longer
            && way.Length() > Masters;
    }

    /// <summary>The one on which he is seen, and stands neither in another tree nor in his master's way; the same as before, if he can.</summary>
    private float? FindSide(TreeBehaviour one)
    {
        foreach (float which in (ReadOnlySpan<float>)[side, -side])
        {
            var place = PlaceAt(one, which);
            var way = (place - Master.Position) with { Y = 0 };
            bool isFree = IsWhole(place) && way.Length() > Apart && !IsHidden(place);
            foreach (var other in Trees.Trees)
                if (other != null && other.IsStanding && other != one) isFree &= Vector3.Distance(place, other.Transform.Position) > Room;

            if (isFree) return which;
        }

        return null;
    }

    private static bool IsHiding(Vector3 who, Vector3 place) =>
        MathF.Abs(who.X - place.X) < HidesAside && place.Z - who.Z is > Under and < Hides;

    private bool IsHidden(Vector3 place)
    {
        if (IsBehindMaster(place) || arrows?.Cover(place, BeforeArrows) == true) return true;
        if (mill != null && place - mill.Transform.Position is var way && MathF.Abs(way.X) < HidesAside && way.Z is > BeforeMill and < BehindMill)
            return true;
        return IsUnderCrown(place);
    }

    /// <summary>Whoever stands there has leaves before his face.</summary>
    internal bool IsUnderCrown(Vector3 place)
    {
        foreach (var one in Trees.Trees)
            if (one != null && one.IsStanding && IsHiding(one.Transform.Position, place)) return true;
        return false;
    }

    private bool IsBehindMaster(Vector3 place)
    {
        var load = Master.Position - Figure.Transform.Forward * OnBack;
        return IsHiding(Master.Position, place) || MathF.Abs(load.X - place.X) < LoadAside && place.Z - load.Z is > 0 and < LoadHides;
    }

    private void Strike()
    {
        if (tree == null) return;
        if (tree.IsStanding) tree.Nick(Transform.Position);
        else if (Log.ActiveSelf)
        {
            Splinters.Emit(Splinter);
            splitAt = Clock.Time;
        }
    }

    /// <summary>Hears of the blows.</summary>
    private sealed class Swing : Component
    {
        public required Mate Mate { get; init; }

        public void Land() => Mate.Strike();
    }
}
