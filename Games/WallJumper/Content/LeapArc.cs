namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shows who hangs at a wall where a leap would lead: dashes run from him over the alley, an arrow at their end.</summary>
public sealed class LeapArc : Component
{
    private const int Dashes = 6;
    private const float Long = .3f, Thick = .17f, Grows = 12, PerSecond = 1.6f;

    /// <summary>Parts of the way: from beside his cap to before the balconies over there, and from dash to dash.</summary>
    private const float First = .19f, Apart = .072f;

    /// <summary>Behind the cacti, so that no face is crossed out.</summary>
    private const float Deep = .45f;

    private static readonly Vector3 Tip = new(.8f, .8f, .4f);

    private float shown;
    private Vector3 from;

    public required global::WallJumper Jumper { get; init; }

    public static SceneObject Build(global::WallJumper jumper)
    {
        var arc = new SceneObject("Leap") { new LeapArc { Jumper = jumper } };
        for (int i = 0; i <= Dashes; i++)
        {
            var dash = (i < Dashes ? Play.Capsule : AlleyMeshes.ArrowTip).Airy(Palette.White);
            dash.Material.Glow = 1;
            arc.Add(new SceneObject(i < Dashes ? "Dash" : "Tip") { dash });
        }

        return arc;
    }

    protected override void OnLateUpdate()
    {
        shown = shown.Nearing(Jumper.IsClinging && Jumper.IsAlive ? 1 : 0, Grows);
        if (Jumper.IsClinging) from = Jumper.Transform.Position;
        var speed = Jumper._jumpForce / Jumper._rb.Mass;
        float flight = MathF.Abs(from.X) * 2 / speed.X, run = Clock.Time * PerSecond % 1;
        if (from.X > 0) speed.X = -speed.X;
        for (int i = 0; i <= Dashes; i++)
        {
            bool isTip = i == Dashes;
            float time = flight * (First + Apart * (isTip ? i : i + run));
            var pace = speed + Physics.Gravity * time;
            var dash = Object.Children[i].Transform;
            dash.LocalPosition = from + speed * time + Physics.Gravity * (time * time / 2) + new Vector3(0, 0, Deep);
            dash.LocalAngles = new(0, 0, -MathF.Atan2(pace.X, pace.Y) * 180 / MathF.PI);
            float size = shown * (isTip ? 1 : i == 0 ? run : i == Dashes - 1 ? 1 - run : 1);
            dash.LocalScale = (isTip ? Tip : new Vector3(Thick, Long, Thick)) * size;
        }
    }
}
