namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Beside the map's clips: while the map is open the home's own screens and the stick make room. The lanterns go on from the lowest to the
/// highest, and the camera comes from the game that was played last.
/// </summary>
internal sealed class MapView : Component
{
    private const float FadeAway = .25f, FadeBack = .5f, LightStep = .045f, FlightBack = 1.1f;
    private const int Priority = 20;

    private Vector3 seat;
    private bool wasOnMap, hasOpened;

    public required GridManager Grid { get; init; }
    public required IReadOnlyList<GameLanding> Games { get; init; }

    protected override void OnCreated() => seat = Grid.mapCamera.Transform.Position;

    protected override void OnUpdate()
    {
        if (Grid.IsOnMap == wasOnMap) return;
        wasOnMap = !wasOnMap;
        if (Joysticks.Exists(out var sticks)) sticks.Object.SetActive(!wasOnMap);
        if (wasOnMap) Open();
        else Grid.FadeInCanvas(FadeBack);
    }

    private void Open()
    {
        Grid.FadeOffCanvas(hasOpened ? FadeAway : 0);
        for (int i = 0; i < Games.Count; i++) Games[i].Light(i * LightStep);
        var camera = Grid.mapCamera;
        camera.Transform.KillTweens();
        (camera.Priority, camera.Transform.Position) = (Priority, seat);
        if (!hasOpened && FindLast() is { } last)
        {
            camera.Transform.Position = last.Icon.Position + new Vector3(0, 2, 0);
            camera.Transform.TweenMove(seat, FlightBack).Ease(Ease.OutCubic);
        }

        hasOpened = true;
    }

    private GameLanding? FindLast() => Games.FirstOrDefault(static landing => landing.Game.Scene == ArcadeVisit.Current.LastGame);
}
