namespace Quandrel.SplashChute;

using System.Numerics;
using Quandrel.AddressableResources;
using Quandrel.Application.Hats;
using Quandrel.Runtime;
using R3;

/// <summary>
/// One racer, the player or another. He slides across the chute where his navigator wants him, is made faster and slower by what he
/// touches, pushes others, and flies when he leaves the chute. Where he is on the track, his follower tells; where he is across it, his
/// character's own place.
/// </summary>
public sealed partial class Slider : Component
{
    private const string PropSlot = "Prop Slot";
    private const float LookSeconds = 0.5f, HopHeight = 1.5f, HopSeconds = 0.8f, TurnSeconds = 1, SplashPunch = 0.3f;

    private static readonly Vector3 Squash = new(0.2f, -0.4f, 0.2f);

    public bool _isPlayer;

    /// <summary>What moves; the figure goes with it.</summary>
    public required Transform _character;

    /// <summary>Moved by code, but for the time of a flight.</summary>
    public required Body _characterRigidbody;

    public required CharacterVisuals _cv;
    public required Template _splashEffect, _bumpEffect;
    public required SplineFollower _follower;
    public required SplineProjector _splineProjector;

    /// <summary>Seconds until he jumps onto the track.</summary>
    public float _jumpDelay;

    /// <summary>Degrees that he leans for each unit aside; 0 for none.</summary>
    public float _rotationMultiplier = 20;

    /// <summary>The height of the chute by the distance from its middle, for a chute of size 1. It ends at the rim.</summary>
    public required Curve _quarterPipe;

    public required Particles _slideParticles, _flyParticles;

    private readonly ReactiveProperty<int> _currentRank = new(0), _killCount = new(0);
    private readonly ReactiveProperty<float> _recommendedXPositionFromSlideObjectsAhead = new(0);
    private readonly ReactiveProperty<double> _raceProgress = new(0);

    private SplashChuteEngine _engine = null!;
    private ICallbacks? _callbacks;
    private SplineSample _splineSample;
    private float _defaultSpeed;
    private bool _isSliding, _isMarkedAsReadyForFinalJump, _hasFailed;

    /// <summary>Set by a blow: which way it throws him.</summary>
    private float? _killForceDirection;

    /// <summary>Set by a crash in the air: what he hit.</summary>
    private (Vector3 Normal, Vector3 Point)? _killSurface;

    public bool IsPlayer => _isPlayer;

    public string DisplayName { get; private set; } = "";

    /// <summary>1 leads.</summary>
    public ReadOnlyReactiveProperty<int> CurrentRank => _currentRank;

    /// <summary>How many others he has knocked out.</summary>
    public ReadOnlyReactiveProperty<int> KillCount => _killCount;

    /// <summary>Where there is room between the things ahead.</summary>
    public ReadOnlyReactiveProperty<float> RecommendedXPositionFromSlideObjectsAhead => _recommendedXPositionFromSlideObjectsAhead;

    /// <summary>0 to 1; it stands still during a flight.</summary>
    public ReadOnlyReactiveProperty<double> RaceProgress => _raceProgress;

    public double CurrentRaceProgress => _raceProgress.Value;

    public Vector3 CharacterWorldPosition => _character.Position;

    /// <summary>Where he looks.</summary>
    public Vector3 Heading => _character.Forward;

    /// <summary>Units a second down the track.</summary>
    public float Speed => _follower.FollowSpeed;

    public bool IsSliding => _isSliding;

    public bool IsKnockedOut => _killForceDirection.HasValue;

    public bool HasCrashed => _killSurface.HasValue || _hasFailed;

    public double GetCachedFollowerPercent() => _follower.Percent;

    public void Setup(Spline spline, SplashChuteEngine engine)
    {
        _follower.Spline = _splineProjector.Spline = spline;
        _engine = engine;
    }

    public void SetupRandomVisuals()
    {
        _cv.SetRandomCharacter(0, 0);
        _cv.SetRandomProp();
    }

    public void SetDisplayName(string name) => DisplayName = name;

    public void SetupCallbacks(ICallbacks callbacks) => _callbacks = callbacks;

    public async Task SetupHat(IHatConfig hatConfig, CancellationToken ct)
    {
        var asset = await hatConfig.Template.LoadSceneObjectAsTask(ct);
        foreach (var template in asset.Asset)
        {
            if (Object.FindDeep(PropSlot) is not { } slot) break;
            asset.RegisterTo(template.Create(slot).DestroyToken);
            return;
        }

        asset.Dispose();
    }

    public void SetRank(int rank) => _currentRank.Value = rank;

    public void SetRecommendedXPositionFromSlideObjectsAhead(float x) => _recommendedXPositionFromSlideObjectsAhead.Value = x;

    public void TeleportToRaceProgress(double progress) => _follower.Percent = progress;

    public void MarkAsReadyForFinalJump() => _isMarkedAsReadyForFinalJump = true;

    public void ApproachFinalJump() => _callbacks?.OnSliderApproachFinalJump(this);

    /// <summary>Takes his place on the track; the figure follows in a jump.</summary>
    public void JumpToTrack()
    {
        _follower.Percent = _splineProjector.Project();
        RefreshProgress();
        _splineProjector.Object.SetParent(_character.Object);
        _splineProjector.Transform.LocalPosition = Vector3.Zero;
        HopOn(DestroyToken).Forget();
    }

    private async Task HopOn(CancellationToken ct)
    {
        await Wait.Seconds(_jumpDelay, ct);
        var figure = _cv.Transform;
        var goal = _character.Position;
        _cv.Object.SetParent(_character.Object);
        _cv.AnimJump();
        figure.LookAt(goal);
        figure.TweenLookAt(goal, LookSeconds).OnComplete(() =>
        {
            _cv.AnimSlide();
            _splashEffect.Create(goal, Quaternion.Identity);
            figure.TweenPunchScale(Squash, SplashPunch, 1, 0.2f).OnComplete(() => figure.LocalScale = Vector3.One);
        });
        figure.TweenJump(goal, HopHeight, HopSeconds).OnComplete(() => figure.TweenRotate(_character.Angles, TurnSeconds));
    }

    private void RefreshProgress() => _raceProgress.Value = _follower.Percent;
}
