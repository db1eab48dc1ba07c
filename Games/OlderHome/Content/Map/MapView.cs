namespace Quandrel.OlderHome;

using System.Numerics;
using global::Home;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Legacy;

/// <summary>
/// Beside the map's clips: while the map is open the home's own screens and the stick make room, and the picture sways a little around the
/// tree. The lanterns go on from the lowest to the highest, and the camera comes from the game that was played last.
/// </summary>
internal sealed class MapView : Component
{
    private const float FadeAway = .25f, FadeBack = .5f, LightStep = .045f, FlightBack = .55f, Flight = 1, Sway = 1.5f, SwayPeriod = 16;
    private const float LanternVolume = .4f, ToyMiddle = .6f, HopEvery = .5f;

    /// <summary>From one toy that hops to the next one, so that it is never a neighbour's turn.</summary>
    private const int HopStep = 7;

    private const int Priority = 20;

    private Vector3 seat, angles;
    private bool wasOnMap, hasOpened, isFlying;
    private int lit, hopping;
    private float since, untilHop;

    public required GridManager Grid { get; init; }
    public required IReadOnlyList<GameLanding> Games { get; init; }
    public required SoundSource Sounds { get; init; }

    private Transform Camera => Grid.mapCamera.Transform;

    protected override void OnCreated() => (seat, angles) = (Camera.Position, Camera.LocalAngles);

    protected override void OnUpdate()
    {
        if (Grid.IsOnMap != wasOnMap)
        {
            wasOnMap = !wasOnMap;
            if (Joysticks.Exists(out var sticks)) sticks.Object.SetActive(!wasOnMap);
            if (wasOnMap) Open();
            else Grid.FadeInCanvas(FadeBack);
        }

        if (!wasOnMap)
        {
            if (!Grid.IsInside) foreach (var game in Games) game.KeepWhole();
            return;
        }

        since += Clock.Delta;
        LightNext();
        if (Grid.worldAnimation.Current?.Name == GridManager.LEVEL_START) TakeOff();
        else if (since > FlightBack)
        {
            SwayAround();
            LetHop();
        }
    }

    private void Open()
    {
        Grid.FadeOffCanvas(hasOpened ? FadeAway : 0);
        (since, lit, isFlying) = (0, 0, false);
        foreach (var game in Games) game.Darken();
        Camera.KillTweens();
        (Grid.mapCamera.Priority, Camera.Position, Camera.LocalAngles) = (Priority, seat, angles);
        if (!hasOpened && Find(ArcadeVisit.Current.LastGame) is { } last)
        {
            Camera.Position = NearTo(last);
            Camera.Rotation = LookAt(last);
            Camera.TweenMove(seat, FlightBack).Ease(Ease.OutCubic);
            Camera.TweenRotate(angles, FlightBack).Ease(Ease.OutCubic);
        }

        hasOpened = true;
    }

    private void LightNext()
    {
        if (lit == Games.Count || since < lit * LightStep) return;
        Games[lit].Light();
        if (lit % Landings.PerTurn == 0)
        {
            Sounds.Pitch = SoundPitchHelper.GetMusicalScalePitch(SoundPitchHelper.Scale.Major, lit / Landings.PerTurn * 2);
            Sounds.Play(SoundBook.Pop, LanternVolume);
        }

        lit++;
    }

    /// <summary>They are toys, and want to be played with.</summary>
    private void LetHop()
    {
        if (lit < Games.Count || Games.Count == 0 || (untilHop -= Clock.Delta) > 0) return;
        untilHop = HopEvery;
        hopping = (hopping + HopStep) % Games.Count;
        Games[hopping].Hop();
    }

    private void TakeOff()
    {
        if (isFlying) return;
        isFlying = true;
        Sounds.Pitch = 1;
        Sounds.Play(SoundBook.Whoosh);
        if (Manager.Exists(out var manager) && Find(manager.lastGame) is { } chosen) Camera.TweenRotate(LookAt(chosen), Flight).Ease(Ease.InOutSine);
    }

    /// <summary>Where the flight to a game ends.</summary>
    private static Vector3 NearTo(GameLanding game) => game.Icon.Position + GridManager.OverIcon;

    private static Quaternion LookAt(GameLanding game) => Angles3.Look(game.Transform.Position + new Vector3(0, ToyMiddle, 0) - NearTo(game));

    /// <summary>Slow enough for every finger.</summary>
    private void SwayAround()
    {
        float heading = Sway * MathF.Sin((since - FlightBack) * MathF.Tau / SwayPeriod);
        Camera.Position = Vector3.Transform(seat, Angles3.ToRotation(0, heading, 0));
        Camera.LocalAngles = angles with { Y = heading };
    }

    private GameLanding? Find(string? scene) => Games.FirstOrDefault(landing => landing.Game.Scene == scene);
}
