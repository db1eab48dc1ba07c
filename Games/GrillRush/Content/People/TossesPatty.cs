namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whoever has nothing to carry and stands about in a kitchen tosses a patty in his pan, unless it would hide somebody's face.</summary>
internal sealed class TossesPatty : Component
{
    private const float Waits = .25f, Standing = .05f, PerSecond = 10, Gone = .02f;

    /// <summary>One toss: the patty flies, then it sizzles.</summary>
    private const float Flight = .8f, Sizzles = .5f, High = 1.1f, Turns = 360;

    /// <summary>Degrees by which the arm is lifted: the pan is seen beside his face. To toss it goes higher.</summary>
    private const float Lifted = 112, Flick = 26;

    /// <summary>On the side of the pan: so far from him, and beyond him, somebody's face would be behind it.</summary>
    private const float Reach = 1.6f, Beyond = 2;

    private const float PanRadius = .31f, Handle = .26f, Bottom = .035f;

    private static readonly MeshRecipe
        Iron = new("Frying Pan", 500, static () => new Shape(
            Kit.Lathe([(0, 0, 0), (PanRadius * .82f, 0, .02f), (PanRadius, .09f, .01f), (PanRadius * .9f, .09f, .01f), (PanRadius * .76f, Bottom, 0),
                (0, Bottom, 0)], 20, null, 1).At(0, 0, Handle + PanRadius).Paint(Palette.Ink).Gloss(.3f),
            Kit.Box(.08f, .06f, Handle + .06f, .02f, 1).At(0, .04f, Handle / 2).Paint(Palette.Red))),
        Meat = new("Patty", 200, static () => Kit.Lathe([(0, 0, 0), (.21f, 0, 0), (.21f, .1f, .04f), (0, .1f, 0)], 16, null, 2).Paint(0xB5663A));

    private readonly SceneObject pan = new("Pan", scale: 0, active: false) { Iron.Drawn() },
        patty = new("Patty", position: new(0, Bottom, Handle + PanRadius)) { Meat.Drawn() };

    private Transform arm = null!;
    private float standsFor, shown, toss;

    public required SceneObject Figure { get; init; }

    public required Body Walker { get; init; }

    public required Animator Moves { get; init; }

    /// <summary>What lies in his arms hangs on it.</summary>
    public required SceneObject Load { get; init; }

    protected override void OnCreated()
    {
        arm = Figure.FindDeep("Arm.R")!.Transform;
        pan.Add(patty);
        arm.Object.Find("Slot.R")!.Add(pan);
    }

    protected override void OnLateUpdate()
    {
        bool isFree = (Walker.Velocity with { Y = 0 }).Length() < Standing && Load.Children.Count == 0 && Moves.StateOf() == "Idle"
            && !IsBeforeSomebody();
        standsFor = isFree ? standsFor + Clock.Delta : 0;
        shown = shown.Nearing(standsFor > Waits ? 1 : 0, PerSecond);
        pan.SetActive(shown > Gone);
        if (shown <= Gone)
        {
            toss = 0;
            return;
        }

        toss = (toss + Clock.Delta) % (Flight + Sizzles);
        float way = MathF.Min(1, toss / Flight), height = 4 * way * (1 - way);
        pan.Transform.LocalScale = new(shown);
        patty.Transform.LocalPosition = patty.Transform.LocalPosition with { Y = Bottom + height * High };
        patty.Transform.LocalAngles = new(way * Turns, 0, 0);
        var held = Angles3.ToRotation(0, 0, Lifted + Flick * MathF.Max(0, 1 - 3 * way));
        arm.LocalRotation = Quaternion.Slerp(arm.LocalRotation, held, shown);
        var outwards = pan.Transform.Position - arm.Position;
        pan.Transform.Rotation = Angles3.ToRotation(0, MathF.Atan2(outwards.X, outwards.Z) * (180 / MathF.PI), 0);     // level
    }

    private bool IsBeforeSomebody()
    {
        var (right, deep) = GivesView.Picture;
        foreach (var somebody in Bystander.Everybody)
        {
            var way = somebody.Transform.Position - Walker.Transform.Position;
            if (Vector3.Dot(way, right) is > -Reach and < 0 && Vector3.Dot(way, deep) is > 0 and < Beyond) return true;
        }

        return false;
    }
}
