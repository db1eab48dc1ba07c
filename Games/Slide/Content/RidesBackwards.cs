namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Legacy;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who slides has turned round on his leaf, arms up, and laughs at those who watch and at those behind him.</summary>
public sealed class RidesBackwards : Component
{
    private const float PerSecond = 6, AlmostRound = 25, LooksUp = 13;

    /// <summary>By this share he stays upright where the leaf goes up a wall.</summary>
    private const float Upright = .6f, UprightInLeap = .85f;

    private float share;
    private bool wasSliding;

    public required Func<CharacterVisuals?> Rider { get; init; }

    /// <summary>He is on his way from the flume into the lake, where his leaf no longer goes along with what it lies on.</summary>
    public Func<bool> Leaps { get; init; } = static () => false;

    protected override void OnLateUpdate()
    {
        var look = Rider();
        if (look == null || look.animator == null) return;
        bool slides = look.animator.StateOf() == "Slide";
        share = slides ? share.Nearing(1, PerSecond) : 0;
        if (wasSliding != slides) Turn(look, slides);
        if (!slides || look.Object.FindDeep("Neck") is not { Parent.Parent: { } rig } neck) return;
        neck.Transform.LocalRotation = Angles3.ToRotation(-LooksUp, 0, 0);
        var eye = rig.Transform.Parent!.ToLocalDirection(Stage.Current.Camera.Position - rig.Transform.Position);
        float turn = MathF.Atan2(eye.X, eye.Z) * 180 / MathF.PI;
        rig.Transform.LocalRotation *= Angles3.ToRotation(0, (turn - MathF.CopySign(MathF.Min(AlmostRound, MathF.Abs(turn)), turn)) * share, 0);
        var up = Vector3.Transform(Vector3.UnitY, rig.Transform.Parent!.Rotation);
        float lean = MathF.Acos(Math.Clamp(up.Y, -1, 1));
        if (lean > .01f)
        {
            float righted = lean * (Leaps() ? UprightInLeap : Upright) * share;
            rig.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(up, Vector3.UnitY)), righted)
                * rig.Transform.Rotation;
        }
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
