/*
 * Builds the world, the track and the racers of a scene, and holds the state that the race works
 * on. InitialSetup goes in a fixed order: the world config names the tracks, the track gives the
 * spline, and the sliders are set up on that spline. SetupHats and ReadyForRace go through the
 * sliders registered there, so they come after it. InitialSetup adds to the slider list without
 * clearing it, so it is meant to run once for each engine.
 */
namespace Quandrel.SplashChute;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Hats;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.SplashChute.Configs;
using Quandrel.Utils;
using R3;

/// <summary>Builds what a race needs and runs it. A scene is good for one race.</summary>
public sealed partial class SplashChuteEngine : Component, ISplashChuteEngine, Slider.ICallbacks
{
    private const string Player = "Me", Nameless = "Opponent";
    private const float NearFogEnd = 100;

    /// <summary>In the order in which they are played.</summary>
    public required List<AssetReference<SlideWorldConfig>> _worlds;

    public required VirtualCamera _countdownCamera, _slidingCamera, _flyingCamera, _finalJumpCamera, _failCamera;

    /// <summary>Where the racers land in the pool.</summary>
    public required BoxCollider _endCollider;

    public Rgba _waterFogColor = new(0, 0, 255);

    /// <summary>Goes to the beginning of each track; the racers stand in it.</summary>
    public required Transform _startAreaContent;

    private readonly ReactiveCollection<Slider> _finishedRacers = [], _sliders = [];
    private int _currentWorld, _currentLevel;
    private Option<ISlideWorldConfig> _currentWorldConfig;
    private SlideWorld? _currentWorldInstance;
    private Spline? _splashChuteSpline;
    private Slider? _playerSlider;

    public IEnumerable<Slider> Sliders => _sliders;

    public IReadOnlyReactiveCollection<Slider> FinishedRacers => _finishedRacers;

    /// <summary>
    /// Before the setup has found the player, each read gives a new property that stays at 0.
    /// Whoever subscribes that early will not hear of later ranks.
    /// </summary>
    public ReadOnlyReactiveProperty<int> CurrentPlayerRank => _playerSlider != null ? _playerSlider.CurrentRank : new ReactiveProperty<int>(0);

    public ReadOnlyReactiveProperty<int> CurrentPlayerKillCount =>
        _playerSlider != null ? _playerSlider.KillCount : new ReactiveProperty<int>(0);

    public Option<ReadOnlyReactiveProperty<double>> CurrentPlayerProgress =>
        _playerSlider != null ? _playerSlider.RaceProgress.ToOption() : default;

    public void CHEAT_AddNavigator(Slider.INavigator navigator) { }

    public int GetTotalWorldCount() => _worlds.Count;

    /// <summary>
    /// Gives 0 as long as no world config is loaded.
    /// </summary>
    public int GetCurrentWorldTrackCount() => _currentWorldConfig.Match(static world => world.Tracks.Count, static () => 0);

    /// <summary>A place that the game no longer has counts as the first one.</summary>
    public async Task InitialSetup(int currentWorld, int currentLevel, CancellationToken ct)
    {
        (_currentWorld, _currentLevel) = (currentWorld >= 0 && currentWorld < _worlds.Count ? currentWorld : 0, currentLevel);
        // The level is checked in SetUpTrack, because the number of tracks is known only once the
        // world is loaded.
        await SetUpWorld(ct);
        await SetUpTrack(ct);
        SetUpSliders();
    }

    public async Task SetupHats(Option<IHatConfig> playerHat, IEnumerable<IHatConfig> possibleHatsForOpponents, CancellationToken ct)
    {
        var fittings = new List<Task>();
        // The option yields one hat or none, so without a hat the player is left as he is. With
        // one, the scene must hold a player's slider, or First throws.
        foreach (var hat in playerHat) fittings.Add(_sliders.First(static slider => slider.IsPlayer).SetupHat(hat, ct));
        IHatConfig[] others = [.. possibleHatsForOpponents];
        // With nothing to choose from, the opponents are left alone; this also allows a call that
        // changes the player's hat alone. Each opponent draws for himself, so two may wear the
        // same.
        if (others.Length > 0)
            foreach (var slider in _sliders)
                if (slider != _playerSlider) fittings.Add(slider.SetupHat(others[Dice.Next(others.Length)], ct));
        await Wait.All(fittings);
    }

    public void ReadyForRace()
    {
        foreach (var slider in _sliders) slider.JumpToTrack();
        // The fog opens while the race goes on, until it is done or the engine is destroyed.
        TweenFog(DestroyToken).Forget();
    }

    private async Task SetUpWorld(CancellationToken ct)
    {
        var asset = await _worlds[_currentWorld].LoadAssetAsTask<SlideWorldConfig, ISlideWorldConfig>(ct);
        _currentWorldConfig = asset.Asset;
        foreach (var config in _currentWorldConfig)
        {
            _currentWorldInstance = config.SlideWorldTemplate.Create(Object);
            // Ties the loaded asset to the life of the world made from it, rather than to this
            // method.
            asset.RegisterTo(_currentWorldInstance.DestroyToken);
            SetUpFog(_currentWorldInstance);
        }
    }

    private async Task SetUpTrack(CancellationToken ct)
    {
        foreach (var world in _currentWorldConfig)
        {
            // With 5 tracks the levels 0 to 4 are kept; 5 or -1 becomes 0.
            if (_currentLevel < 0 || _currentLevel >= world.Tracks.Count) _currentLevel = 0;
            var asset = await world.Tracks[_currentLevel].LoadAssetAsTask<SlideTrackConfig, ISlideTrackConfig>(ct);
            foreach (var config in asset.Asset)
            {
                var track = config.SlideTrackTemplate.Create(Object);
                asset.RegisterTo(track.DestroyToken);
                _splashChuteSpline = track.SlideSpline;
                // The offset is counted from the first point of the spline. The racers' area and
                // the world's own start area both go to this place, so they stay together.
                var start = track.SlideSpline.At(0).Position + track.StartAreaOffset;
                _startAreaContent.Position = start;
                if (_currentWorldInstance != null) _currentWorldInstance.StartArea.Position = start;
            }
        }
    }

    private void SetUpSliders()
    {
        // Shuffled once and dealt out in turn, so no entry of the list is dealt twice. When there
        // are more opponents than names, the rest share the nameless one.
        string[] names = [.. RacerNames.All.Shuffle()];
        int opponents = 0;
        foreach (var slider in Scenes.FindAll<Slider>())
        {
            // Needs the spline, which SetUpTrack has stored by now.
            slider.Setup(_splashChuteSpline!, this);
            if (slider.IsPlayer)
            {
                _playerSlider = slider;
                slider.SetDisplayName(Player);
            }
            else
            {
                slider.SetupRandomVisuals();
                slider.SetDisplayName(opponents < names.Length ? names[opponents] : Nameless);
                opponents++;
            }

            slider.SetupCallbacks(this);
            _sliders.Add(slider);
        }
    }

    private static void SetUpFog(SlideWorld world)
    {
        // A world without fog still gets its distances, and TweenFog moves them as in any other.
        if (!world.UseFog) world.Air.FogMost = 0;
        (world.Air.FogFrom, world.Air.FogTo) = (world.StartAreaFogStartDistace, world.StartAreaFogEndDistance);
    }

    /// <summary>The view opens in two breaths: first the bends ahead, then all the world.</summary>
    private async Task TweenFog(CancellationToken ct)
    {
        if (_currentWorldInstance == null) return;
        var world = _currentWorldInstance;
        // With the world's default values the far end goes from 52.7 to 100 here, and then from
        // 100 to 3000 while the near end goes from 7.5 to 100. A fog that already ends at 100 or
        // beyond skips this first step.
        if (world.StartAreaFogEndDistance < NearFogEnd)
            await Open(share => world.Air.FogTo = float.Lerp(world.StartAreaFogEndDistance, NearFogEnd, share), ct);
        await Open(share =>
        {
            world.Air.FogFrom = float.Lerp(world.StartAreaFogStartDistace, world.RaceFogStartDistance, share);
            world.Air.FogTo = float.Lerp(NearFogEnd, world.RaceFogEndDistance, share);
        }, ct);
    }

    private static async Task Open(Action<float> show, CancellationToken ct)
    {
        // The share grows by the clock's step in each frame, so the pace does not hang on the
        // frame rate.
        for (float share = 0; share < 1; share += Clock.Delta)
        {
            show(share);
            await Wait.NextFrame(ct);
        }
    }
}
