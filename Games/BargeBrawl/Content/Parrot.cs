namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Guns of strangers go on firing when their crew has gone overboard: then a parrot in the captain's hat flies in and mans each. It leaves
/// when its gun is hit.
/// </summary>
public sealed class Parrot : Component
{
    private const float Sky = 6, Landing = 4.5f, Leaving = 3, Aloft = .04f, Aside = .40f, Beat = 22, Nod = 3.2f;

    private static readonly MeshRecipe Body = new("Parrot", 2400, static () =>
    {
        var bird = new Shape(
            Kit.Ball(1, 3).Scale(.165f, .215f, .155f).TurnX(-12).At(0, .23f, 0).TintA(),
            Kit.Ball(1, 2).Scale(.115f, .150f, .06f).TurnX(-12).At(0, .22f, .115f).Paint(Palette.Yellow),
            Kit.Ball(.165f, 3).At(0, .50f, .05f).TintA(),
            Kit.Tube(Kit.Curve(3, new(0, .50f, .17f), new(0, .49f, .27f), new(0, .40f, .30f)), .065f, 10, .012f).Paint(Palette.Orange).Gloss(.5f),
            Kit.Box(.13f, .04f, .36f, .018f, 1).TurnX(-24).At(0, .06f, -.22f).Paint(Palette.Blue));
        foreach (int side in FigureParts.Sides)
            bird.Add(
                Kit.Ball(1, 2).Scale(.055f, .062f, .035f).TurnY(side * 32).At(side * .090f, .535f, .175f).Paint(Palette.White).Glow(.3f),
                Kit.Ball(.026f, 1).At(side * .098f, .535f, .208f).Paint(Palette.Ink),
                Kit.Lathe([(.018f, 0, 0), (.018f, .08f, 0)], 6, null, 1).At(side * .06f, 0, .02f).Paint(Palette.Orange));
        return bird.Occlude(.3f, .1f, false);
    })
    { Tint = Palette.Leaf };

    /// <summary>Reaches out along +x from the shoulder at the origin.</summary>
    private static readonly MeshRecipe Wing = new("Parrot Wing", 160, static () => Kit.Box(.38f, .035f, .22f, .015f, 1, .13f).At(.19f, 0, 0)
        .Deform(static p => p with { Z = p.Z * (1.1f - p.X * 1.2f) - p.X * p.X * .5f })
        .Paint(static (p, _) => p.X > .24f ? Palette.Blue : Palette.Leaf));

    private IRaft? raft;
    private float height = Sky;

    public required Cannon Cannon { get; init; }

    /// <summary>Turns with the gun.</summary>
    public required Transform Aim { get; init; }
    public required SceneObject Bird { get; init; }
    private Transform Left { get; init; } = null!;
    private Transform Right { get; init; } = null!;

    /// <summary>It is at its gun, or on its way there.</summary>
    public bool IsOnDuty => !Cannon.IsDying && raft is { IsPlayerRaft: false, CurrentNonMainCharacterCount.CurrentValue: 0 };

    public static SceneObject For(Cannon cannon, Transform aim)
    {
        SceneObject left = new("Left", new Vector3(-.13f, .32f, 0)) { Wing.Drawn() }, right = new("Right", new Vector3(.13f, .32f, 0)) { Wing.Drawn() };
        left.Transform.LocalScale = new(-1, 1, 1);
        var bird = new SceneObject("Bird", scale: 1.3f, active: false)
        {
            Body.Drawn(), left, right, new SceneObject("Hat", new Vector3(0, .50f, .04f), new(-6, 0, 5), .37f) { Hats.Pirate.Drawn() },
        };
        return new("Parrot")
        {
            new Parrot { Cannon = cannon, Aim = aim, Bird = bird, Left = left.Transform, Right = right.Transform }, bird,
        };
    }

    /// <summary>A gun may be shot off its piece in the moment in which it is finished: nobody comes to that one.</summary>
    protected override void OnStarted()
    {
        var piece = Object.GetInParents<RaftPiece>();
        if (piece != null) raft = piece.Raft;
    }

    protected override void OnUpdate()
    {
        bool isOnDuty = IsOnDuty;
        if (!isOnDuty && height >= Sky) return;
        height = isOnDuty ? height.Nearing(0, Landing) : height + Leaving * Sky * Clock.Delta;
        Bird.SetActive(height < Sky);
        bool isFlying = height > Aloft;
        // Beside its gun, on the side that we see.
        var side = Vector3.Transform(Vector3.UnitX, Aim.Rotation);
        if (side.Z > 0) side = -side;
        float nod = isFlying ? 0 : MathF.Max(0, MathF.Sin(Clock.Time * Nod)) * .06f;
        Bird.Transform.Position = Transform.Position + side * Aside + Vector3.UnitY * (height + nod);
        Bird.Transform.Rotation = Angles3.ToRotation(0, 180, 0);
        float wing = isFlying ? 35 * MathF.Sin(Clock.Time * Beat) : -72;
        Left.LocalAngles = new(0, 0, -wing);
        Right.LocalAngles = new(0, 0, wing);
    }
}
