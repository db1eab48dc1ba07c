namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>
/// Keeps the dream around whoever is looked at: there the world is level and shadows are sharp, ahead of it the road climbs. The colour of
/// the backdrop tints all of the sky.
/// </summary>
internal sealed class DreamLight : Component
{
    private const float PerSecond = 3.5f, ShadowAhead = 8;

    private Dream dream = Dream.Candy;

    public required Mood Air { get; init; }
    public required MeshRenderer Backdrop { get; init; }
    public required Particles Drift { get; init; }

    /// <summary>The sea of clouds.</summary>
    public required IReadOnlyList<MeshRenderer> Clouds { get; init; }

    public void Show(Dream next)
    {
        dream = next;
        (Air.Sun, Air.SkyLight, Air.GroundLight, Air.SunHeight, Air.MistColour) =
            (next.Sun, next.SkyLight, next.GroundLight, next.SunHeight, next.Mist);
        for (int i = 0; i < Clouds.Count; i++) Clouds[i].Colour = next.Clouds[i % next.Clouds.Length];
        Drift.Clear();
        Drift.Style = next.Drift;
    }

    protected override void OnLateUpdate()
    {
        if (Stage.Current.Focus is { } focus)
        {
            float z = Transform.Position.Z;
            Transform.Position = new(0, 0, MathF.Abs(focus.Z - z) > 60 ? focus.Z : z.Nearing(focus.Z, PerSecond));
        }

        Air.ShadowCentre = new(0, 0, Transform.Position.Z + ShadowAhead);
        var tint = Backdrop.Colour;
        (Air.SkyTop, Air.SkyHorizon, Air.SkyBottom) = (Tinted(dream.SkyTop), Tinted(dream.SkyHorizon), Tinted(dream.SkyBottom));

        Rgba Tinted(Rgba sky) => Rgba.Lerp(sky, tint with { A = 255 }, tint.A / 255f);
    }
}
