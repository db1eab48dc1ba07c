namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Legacy;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who slides has turned round on his leaf, arms up, and laughs at those who watch and at those behind him.</summary>
public sealed class RidesBackwards : Component
{
    private const float PerSecond = 6, AlmostRound = 25, LooksUp = 13;

    /// <summary>With us right behind him he keeps to the shoulder over which he looks.</summary>
    private const float SureOfSide = 165;

    /// <summary>By this share he stays upright where the leaf goes up a wall.</summary>
    private const float Upright = .6f, UprightInLeap = .85f;

    /// <summary>Who sits on his leaf from the beginning needn't turn round first.</summary>
    private float share = 1;
    private int shoulder = 1;
    private bool wasSliding;

    public required Func<CharacterVisuals?> Rider { get; init; }

    /// <summary>He is on his way into the flume, or from it into the lake, and his leaf doesn't go along with what it lies on.</summary>
    public required Func<bool> Leaps { get; init; }

    protected override void OnLateUpdate()
    {
        var look = Rider();
        if (look == null || look.animator == null) return;
        bool slides = look.animator.StateOf() is "Slide" or "Jump";
        share = slides ? share.Nearing(1, PerSecond) : 0;
        if (wasSliding != slides) Turn(look, slides);
        if (!slides || look.Object.FindDeep("Neck") is not { Parent.Parent: { } rig } neck) return;
        neck.Transform.LocalRotation = Angles3.ToRotation(-LooksUp, 0, 0);
        var seat = rig.Transform.Parent!.Rotation;
        var righted = Righted(seat, (Leaps() ? UprightInLeap : Upright) * share);
        var eye = Vector3.Transform(Stage.Current.Camera.Position - rig.Transform.Position, Quaternion.Inverse(righted * seat));
        // A clip that fades in begins with the pose that it finds: what is turned here must not be turned again.
        rig.Transform.Rotation = righted * seat * Angles3.ToRotation(0, TurnTo(MathF.Atan2(eye.X, eye.Z) * 180 / MathF.PI) * share, 0);
    }

    private float TurnTo(float eye)
    {
        if (MathF.Abs(eye) < SureOfSide) shoulder = eye < 0 ? -1 : 1;
        if (eye * shoulder < 0) eye += 360 * shoulder;
        return eye - shoulder * MathF.Min(AlmostRound, MathF.Abs(eye));
    }

    /// <summary>Turns what leans upright by that share.</summary>
    private static Quaternion Righted(Quaternion leaning, float share)
    {
        var up = Vector3.Transform(Vector3.UnitY, leaning);
        float lean = MathF.Acos(Math.Clamp(up.Y, -1, 1));
        return lean < .01f ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.Cross(up, Vector3.UnitY).Direction(), lean * share);
    }

    /// <summary>The player's look goes along into other games.</summary>
    protected override void OnDisabled()
    {
        var look = Rider();
        if (wasSliding && look != null) Turn(look, false);
    }

    /// <summary>No clip moves the neck: he would look at the sky from now on.</summary>
    private void Turn(CharacterVisuals look, bool slides)
    {
        wasSliding = slides;
        if (look.Object.GetInChildren<GlancesBack>() is { } glances) glances.Enabled = !slides;
        if (!slides && look.Object.FindDeep("Neck") is { } neck) neck.Transform.LocalRotation = Quaternion.Identity;
    }
}
