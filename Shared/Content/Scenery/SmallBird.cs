/*
 * Builds a bird from two shared meshes and one shared table of moves. Build picks a coat, hangs
 * both wings on the trunk and hands out the animator, whose triggers choose between flying and
 * sitting. Both clips find the parts by the names Build gives them and set their angles through
 * Pose.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Small and round, in one of three coats. It looks along +z, and beats its wings in the air.</summary>
public static class SmallBird
{
    private static readonly MeshRecipe Body = new("Bird Body", 1400, static () => new Shape(
        Kit.Ball(1, 3).Scale(.13f, .12f, .17f).At(0, .13f, 0).TintA(), Kit.Ball(.105f, 3).At(0, .25f, .11f).TintA(),
        Kit.Ball(1, 2).Scale(.09f, .08f, .11f).At(0, .105f, .065f).Paint(Palette.Cream),
        Kit.Cone(.035f, .006f, .08f, .006f, 8).TurnX(90).At(0, .24f, .20f).Paint(Palette.Orange),
        Kit.Box(.09f, .03f, .17f, .012f, 1).TurnX(22).At(0, .14f, -.21f).TintA(),
        Kit.Ball(.02f, 1).At(.055f, .28f, .19f).Paint(Palette.Ink), Kit.Ball(.02f, 1).At(-.055f, .28f, .19f).Paint(Palette.Ink)));

    /// <summary>
    /// Reaches from x = -.02 to .28, so its root lies at the pivot and a turn about z beats it from
    /// the shoulder.
    /// </summary>
    private static readonly MeshRecipe Wing = new("Bird Wing", 200, static () => Kit.Ball(1, 2).Scale(.15f, .022f, .085f).At(.13f, 0, -.02f).TintA());

    private static readonly (Rgba Coat, Rgba Wings)[] Coats =
        [(Palette.Blue, Palette.BlueDark), (Palette.Red, Palette.RedDark), (Palette.Yellow, Palette.YellowDark)];

    /// <summary>Flies, or sits and pecks now and then: triggers "TakeOff" and "Idle".</summary>
    private static readonly StateTable Moves = new StateTable()
        .Add("Fly", new Clip("Fly", .28f, loops: true)
            .Pose(["Left", "Right", "Trunk"], static (parts, t) => Pose(parts, MathF.Sin(t / .28f * MathF.Tau) * 42 + 14, 0)))
        .Add("Sit", new Clip("Sit", 3.4f, loops: true).Pose(["Left", "Right", "Trunk"], static (parts, t) =>
            Pose(parts, -62, t is > 1.2f and < 1.9f ? MathF.Abs(MathF.Sin((t - 1.2f) / .7f * MathF.Tau)) * 48 : 0)))
        .GoFromAny("Fly", When.Trigger("TakeOff"))
        .GoFromAny("Sit", When.Trigger("Idle"));

    public static SceneObject Build(float size, out Animator animator)
    {
        // Without a world no die is rolled and the bird is blue.
        var (coat, wings) = World.IsHere ? Coats[Dice.Next(Coats.Length)] : Coats[0];
        animator = new(Moves);
        return new SceneObject("Bird", scale: size, layer: Layers.IgnorePicks)
        {
            animator, new SceneObject("Trunk") { Body.Drawn(coat), Side("Left", -.09f), Side("Right", .09f) },
        };

        SceneObject Side(string name, float x) => new(name, position: new(x, .17f, 0)) { Wing.Drawn(wings) };
    }

    /// <summary>
    /// Parts come in the order the clips name them: left, right, trunk. In flight lift swings
    /// between -28 and 56 degrees; sitting, nod rises to 48 twice between 1.2 and 1.9 seconds.
    /// </summary>
    private static void Pose(ReadOnlySpan<Transform> parts, float lift, float nod)
    {
        // The half turn points the shared wing mesh to the other side, so one lift serves both.
        parts[0].LocalAngles = new(0, 180, lift);
        parts[1].LocalAngles = new(0, 0, lift);
        parts[2].LocalAngles = new(nod, 0, 0);
    }
}
