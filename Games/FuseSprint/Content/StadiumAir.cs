namespace Quandrel.FuseSprint.Content;

using Quandrel.Runtime;

/// <summary>Keeps light and bend around whoever is looked at: there the track is level and shadows are sharp, ahead of it it climbs.</summary>
internal sealed class StadiumAir : Component
{
    private const float PerSecond = 5, ShadowAhead = 6, Jump = 40;

    public required Mood Air { get; init; }
    public required IReadOnlyList<MeshRenderer> Lawns { get; init; }
    public required IReadOnlyList<MeshRenderer> Clouds { get; init; }

    public void Show(Weather weather)
    {
        (Air.Sun, Air.SkyLight, Air.GroundLight, Air.SunHeight) = (weather.Sun, weather.SkyLight, weather.GroundLight, weather.SunHeight);
        (Air.SkyTop, Air.SkyHorizon, Air.SkyBottom) = (weather.SkyTop, weather.SkyHorizon, weather.SkyBottom);
        foreach (var lawn in Lawns) lawn.Colour = weather.Lawn;
        foreach (var cloud in Clouds) cloud.Colour = weather.Clouds;
    }

    protected override void OnLateUpdate()
    {
        if (Stage.Current.Focus is { } focus)
        {
            float z = Transform.Position.Z;
            Transform.Position = new(0, 0, MathF.Abs(focus.Z - z) > Jump ? focus.Z : z.Nearing(focus.Z, PerSecond));
        }

        Air.ShadowCentre = new(0, 0, Transform.Position.Z + ShadowAhead);
    }
}
