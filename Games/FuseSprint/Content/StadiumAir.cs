namespace Quandrel.FuseSprint.Content;

using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Keeps light and bend around whoever is looked at: there the track is level and shadows are sharp, ahead of it it climbs.</summary>
internal sealed class StadiumAir : Component
{
    private const float PerSecond = 5, ShadowAhead = 6, Jump = 40, SunAside = 52;

    /// <summary>How steeply the drawn track bends upwards ahead of the row, so that what is far stands above what is near. Before the start it is
    /// level: its gates lie below the goal then, not behind it.</summary>
    private const float Rise = 1.5f;

    /// <summary>Among the walls it is steeper: each monster stands above the one before, up to the cup.</summary>
    private const float RiseAmongWalls = 3;

    /// <summary>Haze begins so far behind the goal, or monsters on their walls would pale, and hides all so much farther on.</summary>
    private const float Beyond = 22, HazeDepth = 55, NearestHaze = 60, FarthestHaze = 170;

    /// <summary>Where the track is steep one would see the land end.</summary>
    private const float NearestAmongWalls = 30;

    private FinalRun? run;
    private CharacterEngine? row;

    public required Mood Air { get; init; }
    public required CurveOffset Bend { get; init; }
    public required IReadOnlyList<MeshRenderer> Lawns { get; init; }
    public required IReadOnlyList<MeshRenderer> Clouds { get; init; }

    public void Show(Weather weather)
    {
        (Air.Sun, Air.SkyLight, Air.GroundLight, Air.SunHeight) = (weather.Sun, weather.SkyLight, weather.GroundLight, weather.SunHeight);
        (Air.SkyTop, Air.SkyHorizon, Air.SkyBottom) = (weather.SkyTop, weather.SkyHorizon, weather.SkyBottom);
        (run, row) = (Scenes.Find<FinalRun>(), Scenes.Find<CharacterEngine>());
        foreach (var lawn in Lawns) lawn.Colour = weather.Lawn;
        foreach (var cloud in Clouds) cloud.Colour = weather.Clouds;
    }

    protected override void OnLateUpdate()
    {
        bool isAmongWalls = row != null && row.IsFinalRun && !row.IsLevelEnd;
        if (Stage.Current.Focus is { } focus)
        {
            Bend.SetBendParams(Bend.BendX.Nearing(isAmongWalls ? RiseAmongWalls : Rise, PerSecond), 0);
            float z = Transform.Position.Z;
            Transform.Position = new(0, 0, MathF.Abs(focus.Z - z) > Jump ? focus.Z : z.Nearing(focus.Z, PerSecond));
        }

        if (run != null)
        {
            float nearest = isAmongWalls ? NearestAmongWalls : NearestHaze;
            Air.FogFrom = Math.Clamp(run._end.Position.Z - Stage.Current.Camera.Position.Z + Beyond, nearest, FarthestHaze);
            Air.FogTo = Air.FogFrom + HazeDepth;
        }

        // The sun stands behind whoever looks, also when he looks back.
        bool isAhead = Stage.Current.Camera.Forward.Z > 0;
        Air.SunAside = isAhead ? SunAside : SunAside + 180;
        Air.ShadowCentre = new(0, 0, Transform.Position.Z + (isAhead ? ShadowAhead : -ShadowAhead));
    }
}
