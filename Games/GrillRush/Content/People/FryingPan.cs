namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A pan in somebody's hand, out of which a patty flies, turns over and comes down again to sizzle on an egg.</summary>
internal sealed class FryingPan
{
    private const float Flight = .6f, Sizzles = .7f, High = .6f, Turns = 360;

    /// <summary>Degrees by which the arm is lifted: the pan is seen beside his face. To toss it goes higher.</summary>
    private const float Lifted = 112, Flick = 26;

    private const float Radius = .31f, Handle = .26f, Bottom = .035f;

    private static readonly MeshRecipe
        Iron = new("Frying Pan", 600, static () => new Shape(
            Kit.Lathe([(0, 0, 0), (Radius * .82f, 0, .02f), (Radius, .09f, .01f), (Radius * .9f, .09f, .01f), (Radius * .76f, Bottom, 0),
                (0, Bottom, 0)], 20, null, 1).At(0, 0, Handle + Radius).Paint(Palette.Ink).Gloss(.3f),
            Kit.Lathe([(.2f, 0, 0), (.16f, .02f, 0), (0, .02f, 0)], 14, null, 1).At(0, Bottom, Handle + Radius).Paint(Palette.White),
            Kit.Lathe([(.09f, .02f, 0), (.06f, .06f, 0), (0, .07f, 0)], 10, null, 1).At(0, Bottom, Handle + Radius).Paint(Palette.Yellow),
            Kit.Box(.08f, .06f, Handle + .06f, .02f, 1).At(0, .04f, Handle / 2).Paint(Palette.Red))),
        Meat = new("Patty", 200, static () => Kit.Lathe([(0, 0, 0), (.21f, 0, 0), (.21f, .1f, .04f), (0, .1f, 0)], 16, null, 2).Paint(0xB5663A));

    private readonly SceneObject pan = new("Pan", scale: 0, active: false) { Iron.Drawn() },
        patty = new("Patty", position: new(0, Bottom, Handle + Radius)) { Meat.Drawn() };

    private readonly Transform arm;
    private readonly int side;
    private float toss;

    /// <param name="side">1 for his right hand, -1 for his left.</param>
    public FryingPan(SceneObject figure, int side)
    {
        string hand = side < 0 ? "L" : "R";
        this.side = side;
        arm = figure.FindDeep("Arm." + hand)!.Transform;
        pan.Add(patty);
        arm.Object.Find("Slot." + hand)!.Add(pan);
    }

    /// <summary>Once a frame, after he has moved.</summary>
    /// <param name="share">How far he has raised it: at 0 there is none.</param>
    public void Toss(float share)
    {
        pan.SetActive(share > 0);
        if (share <= 0)
        {
            toss = 0;
            return;
        }

        toss = (toss + Clock.Delta) % (Flight + Sizzles);
        float way = MathF.Min(1, toss / Flight), height = 4 * way * (1 - way);
        pan.Transform.LocalScale = new(share);
        patty.Transform.LocalPosition = patty.Transform.LocalPosition with { Y = Bottom + height * High };
        patty.Transform.LocalAngles = new(way * Turns, 0, 0);
        var held = Angles3.ToRotation(0, 0, side * (Lifted + Flick * MathF.Max(0, 1 - 3 * way)));
        arm.LocalRotation = Quaternion.Slerp(arm.LocalRotation, held, share);
        var outwards = pan.Transform.Position - arm.Position;
        pan.Transform.Rotation = Angles3.ToRotation(0, MathF.Atan2(outwards.X, outwards.Z) * (180 / MathF.PI), 0);     // level
    }
}
