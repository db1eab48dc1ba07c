/*
 * Assembles the apprentice and runs him frame by frame. Build joins puppet, animator, block and
 * Swing; OnStarted makes the Outlook that judges places. OnLateUpdate lets Look choose a tree or a
 * place beside the master from time to time, then moves him towards Stand and sets the flags of
 * the animator from what he is doing. The chop clip answers through Swing.Land and Strike, which
 * nicks the tree or splits the log.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.Trees;

/// <summary>
/// An apprentice who practises on a tree next to his master, and where there is none splits firewood beside him. He cheers when a tree comes down,
/// and makes room for whoever means it.
/// </summary>
public sealed partial class Mate : Component
{
    private const string Chops = "Chops", Cheers = "Cheers";

    /// <summary>
    /// Farther than Lost from his place he is set down there at once, within There he counts as
    /// arrived, and Bypass is the distance he keeps from his master.
    /// </summary>
    private const float Size = .88f, Speed = 5.6f, Lost = 6, There = .12f, Bypass = 1.4f, Turning = 12, Askance = 44;
    private const float CheerSeconds = 1, ToUs = 180, MostHead = 52;

    /// <summary>However he runs, he shows us a cheek.</summary>
    private const float MostAway = 84;

    private static readonly Vector3 BeforeHim = new(0, 0, .85f), OnBlock = new(0, .62f, 0), Upright = new(0, 0, 90);

    private const float NextLog = .25f;
    private const int Splinter = 8;

    private static readonly Outfit Clothes = Outfit.Worker(4, Palette.Red) with
    {
        Clothes = FigureParts.Jumper, Shirt = Palette.Red, Trousers = Palette.BlueDark, Scarf = Palette.Yellow,
    };

    /// <summary>
    /// He cheers only out of Idle, and running breaks the cheer off.
    /// </summary>
    private static readonly StateTable Moves = FigureMoves.Gaits()
        .Add("Cheer", FigureClips.Cheer)
        .Go("Idle", "Cheer", When.On(Cheers)).Go("Cheer", "Run", When.On("moving")).Go("Cheer", "Idle", When.Off(Cheers));

    private static readonly StateTable Work = new StateTable()
        .Add("Free").AddWhile(Chops, AxeClips.Chop().Call<Swing>(AxeClips.Impact, static swing => swing.Land()));

    /// <summary>
    /// The turn in degrees away from facing us, then two moments on the clock: CheerFelled sets the
    /// first, Strike the second.
    /// </summary>
    private float away, gladUntil, splitAt;
    private bool isHere;

    /// <summary>His master, as he is seen; switched off while he sits in the car.</summary>
    public required SceneObject Figure { get; init; }

    public required TreeEngine Trees { get; init; }
    public required Animator Animator { get; init; }
    public required Transform Neck { get; init; }

    /// <summary>The block before him, with the log that he splits on it.</summary>
    public required SceneObject Block { get; init; }

    public required Transform Log { get; init; }
    public required Particles Splinters { get; init; }

    internal Outlook Outlook { get; private set; } = null!;

    private Transform Master => Figure.Transform;

    public static SceneObject Build(SceneObject figure, TreeEngine trees)
    {
        var puppet = Create();
        var animator = new Animator(Moves, Work);
        puppet.Add(animator);
        var (bark, marks) = TreeKind.Birch.Wood;
        var splinters = new Particles { Style = TreeParts.Chips };
        var log = new SceneObject("Log", OnBlock, Upright) { Timber.Billet.Drawn(bark, marks) };
        var block = new SceneObject("Block", BeforeHim, active: false)
        {
            Nature.Stump.Drawn(), log, new SceneObject("Splinters", OnBlock) { splinters }, new ContactShade { Radius = .45f, Floor = 0 },
        };
        puppet.Add(block);
        var mate = new Mate
        {
            Figure = figure, Trees = trees, Animator = animator, Neck = puppet.FindDeep("Neck")!.Transform,
            Block = block, Log = log.Transform, Splinters = splinters,
        };
        // The chop clip calls its impact on a Swing, so the puppet carries one that knows its
        // mate.
        puppet.Add(new Swing { Mate = mate });
        puppet.Add(new ContactShade { Radius = .42f, Floor = 0 });
        puppet.Add(mate);
        return puppet;
    }

    /// <summary>As he looks, with his axe.</summary>
    public static SceneObject Create()
    {
        var puppet = Art.Figure.Create(Clothes, "Mate");
        puppet.Find("Rig/Hips/Arm.R/Slot.R")!.Add(new SceneObject("Axe", Vector3.Zero, new(0, 35, 0), 1.2f) { Tools.Axe.Drawn() });
        return puppet;
    }

    /// <summary>
    /// Outlook is null until here, and Look needs it. It can only be made once Figure and Trees
    /// have been set.
    /// </summary>
    protected override void OnStarted() => (Outlook, gate) = (new(Master, Trees), Scenes.Find<GateFeel>());

    protected override void OnLateUpdate()
    {
        // While the clock stands still nothing moves, and no new place is chosen.
        if (Clock.Delta <= 0) return;
        if (Clock.Time >= nextLook) Look();
        var trunk = Trunk;
        bool isWanted = (trunk is not null || beside is not null) && !isAway;
        // This reads isHere from the frame before, so it has to come ahead of the next line.
        // Whoever was hidden appears right at his place instead of running in from where he
        // vanished.
        if (isWanted && (!isHere || Vector3.Distance(Transform.Position, Stand) > Lost)) Transform.Position = Stand;
        isHere = isWanted && Clock.Time >= comesBack;
        // He is hidden by scale and not switched off, so that this update goes on and can bring
        // him back. Needs reads the same scale to know whether he is there.
        Transform.LocalScale = new(isHere ? Size : 0);
        var way = isWanted ? Stand - Transform.Position : default;
        float far = way.Length();
        bool isMoving = far > There, isGlad = Clock.Time < gladUntil;
        // The share of the way done in this frame, at most all of it, so he cannot overshoot. With
        // 2 to go and a delta of 0.02 it is 5.6 * 0.02 / 2 = 0.056. Since far is above There, it
        // is never divided by zero.
        if (isMoving) Step(way * MathF.Min(1, Speed * Clock.Delta / far));
        Animator.Set("moving", isMoving);
        Animator.Set("running", isMoving);
        Animator.Set(Cheers, isGlad && !isMoving);
        Animator.Set(Chops, isWanted && !isMoving && !isGlad);
        // The block is out only when he stands without a tree; Strike relies on that to tell
        // whether a log was hit.
        Block.SetActive(isWanted && !isMoving && trunk is null);
        Log.LocalScale = new(Clock.Time > splitAt + NextLog ? 1 : 0);

        // At work he turns 44 degrees towards the trunk: on side 1, to its right, he faces 180 +
        // 44 = 224, which points back to the left.
        float wanted = isMoving ? Askew(MathF.Atan2(way.X, way.Z) * (180 / MathF.PI)) : isGlad ? 0 : side * Askance;
        away = away.Nearing(wanted, Turning);      // past us, never with his back to us
        Transform.Angles = new(0, ToUs + away, 0);
        // The head turns against the body, back towards us: with away at 84 it is held to -52, and
        // 0.7 of that gives -36.4.
        Neck.LocalAngles = new(-8, Math.Clamp(-away, -MostHead, MostHead) * .7f, 0);
    }

    /// <summary>
    /// A course of 0, straight away from us, differs by 180 from ToUs and is held to 84.
    /// </summary>
    private static float Askew(float course) => Math.Clamp(Angles3.Difference(ToUs, course), -MostAway, MostAway);

    /// <summary>Around his master, never through him.</summary>
    private void Step(Vector3 way)
    {
        var place = Transform.Position + way;
        var apart = (place - Master.Position) with { Y = 0 };
        float far = apart.Length();
        // Pushes him straight out to the circle of Bypass: at 0.7 from his master, apart is added
        // once more and makes 1.4. Repeated in each frame, this leads him around. At exactly 0
        // there is no direction to push in, so the step stands as it is.
        if (far is > 0 and < Bypass) place += apart * ((Bypass - far) / far);
        Transform.Position = place;
    }

    /// <summary>
    /// Comes from the clip, not from the update, so the tree is looked up at the moment of impact.
    /// With neither a tree nor the block out, the blow does nothing.
    /// </summary>
    private void Strike()
    {
        if (other != null) other.Nick(Transform.Position);
        else if (Block.ActiveSelf)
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
