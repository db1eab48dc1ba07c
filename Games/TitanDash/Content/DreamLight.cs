namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Keeps the dream around whoever is looked at: there the world is level and shadows are sharp, ahead of it the road climbs. The colour of
/// the backdrop tints all of the sky.
/// </summary>
internal sealed class DreamLight : Component
{
    private const float PerSecond = 3.5f, ShadowAhead = 8;

    private Rgba top, horizon, bottom;

    public required Mood Air { get; init; }
    public required MeshRenderer Backdrop { get; init; }

    protected override void OnStarted() => (top, horizon, bottom) = (Air.SkyTop, Air.SkyHorizon, Air.SkyBottom);

    protected override void OnLateUpdate()
    {
        if (Stage.Current.Focus is { } focus)
        {
            float z = Transform.Position.Z, share = 1 - MathF.Exp(-PerSecond * Clock.Delta);
            Transform.Position = new(0, 0, MathF.Abs(focus.Z - z) > 60 ? focus.Z : float.Lerp(z, focus.Z, share));
        }

        Air.ShadowCentre = new(0, 0, Transform.Position.Z + ShadowAhead);
        var tint = Backdrop.Colour;
        (Air.SkyTop, Air.SkyHorizon, Air.SkyBottom) = (Tinted(top), Tinted(horizon), Tinted(bottom));

        Rgba Tinted(Rgba sky) => Rgba.Lerp(sky, tint with { A = 255 }, tint.A / 255f);
    }
}
