/*
 * Lays the score road, places its walls and keeps the account of the titan's flight.
 * CreateScoreMultipliers lays the pieces while the level loads, and ShowMultiplierRoad later
 * raises the road. During the flight pieces and walls report here, and the engine reads the
 * multiplier, the wall state and the time since the last piece to decide when the flight is over.
 */
namespace Quandrel.TitanDash;

using System.Globalization;
using System.Numerics;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>The road that multiplies the coins by how far the titan flies along it.</summary>
public sealed partial class TitanDashLevelVisuals
{
    private const int Pieces = 100, PiecesPerRainbow = 50;
    private const float RiseFrom = -10, RiseSeconds = 1;

    /// <summary>Of the pieces' colours: every second one is a shade darker.</summary>
    private const float Saturation = 1, EvenBrightness = 0.6f, OddBrightness = 0.62f;

    public required SceneObject _multiplierRoad;

    /// <summary>The first is the soft one.</summary>
    public required WallVisual[] _scoreRoadWalls;
    public required Label _hardWallLevelText;
    public required Template<DistanceMeasurementPiece> _distancePieceTemplate;

    /// <summary>Where the first piece lies.</summary>
    public required Transform _scoreRoadStart;
    public required Template _confettiTemplate;
    public float _scoreRoadBlockDepth = 2;

    private Func<VirtualCamera, Transform, bool, CancellationToken, Task>? _scoreWallCollision;
    private IBossCollisionCallbacks? _callbacks;
    private Vector3 _scoreRoadStartingPosition;
    private double _multiplierIncreaseStep;
    private DistanceMeasurementPiece? _lastPieceReached;
    private DateTime _lastDistancePieceReachTime;

    public bool AnyDistancePieceReached { get; private set; }
    public float MultiplierReached { get; private set; }
    public ScoreWallHitState WallHitState { get; private set; }
    public double GetScoreRoadMultiplierIncreaseStep => _multiplierIncreaseStep;

    public void CreateScoreMultipliers(double multiplierIncreaseStep)
    {
        _multiplierIncreaseStep = multiplierIncreaseStep;
        for (int i = 0; i < Pieces; i++)
        {
            var piece = _distancePieceTemplate.Create(_multiplierRoad);
            piece.Transform.Position = GetScoreRoadPiecePosition(i);
            // The hue makes a full turn in 50 pieces, so piece 25 gets 0.5 and piece 75 gets 1.5.
            var colour = Rgba.FromHsv(i / (float)PiecesPerRainbow, Saturation, i % 2 == 0 ? EvenBrightness : OddBrightness);
            // With a step of 0.1, piece 0 is worth 1 and piece 30 is worth 4.
            piece.Setup(colour, i * multiplierIncreaseStep + 1, this);
        }
    }

    public void SetHardWallLevelText(double multiplier) => _hardWallLevelText.Text = "X " + multiplier.ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>Raises the road and puts the walls on it: the soft one some steps before the others.</summary>
    public void ShowMultiplierRoad(int softAndHardWallSeparation, int defaultWallDistance, int wallDistanceLevel, float wallDistanceLevelEffect)
    {
        _multiplierRoad.SetActive(true);
        var road = _multiplierRoad.Transform;
        road.Position = road.Position with { Y = RiseFrom };
        road.TweenMoveY(0, RiseSeconds);
        // Counted in pieces, rounded to a whole one, halves to the even number: distance 20, level
        // 3 and effect 1.5 give 20 + 4 = 24. With a separation of 5 the soft wall then stands at
        // 19.
        float hardWall = defaultWallDistance + MathF.Round(wallDistanceLevel * wallDistanceLevelEffect);
        for (int i = 0; i < _scoreRoadWalls.Length; i++)
        {
            var wall = _scoreRoadWalls[i];
            wall.Object.SetActive(true);
            // Every wall after the first gets the same place.
            wall.Transform.Position = GetScoreRoadPiecePosition(i == 0 ? hardWall - softAndHardWallSeparation : hardWall) with { Y = 0 };
        }
    }

    public void InvokeScoreWallCollision(VirtualCamera camera, Transform titan)
    {
        // From the first wall on, the titan no longer follows the flight planned for it.
        BossAnimator.StopPredeterminedFlight();
        // Told apart by order, not by which wall it was: the first hit counts as soft, each later
        // one as hard. That holds because the soft wall stands nearer to the start.
        WallHitState = WallHitState == ScoreWallHitState.none ? ScoreWallHitState.soft_wall_hit : ScoreWallHitState.hard_wall_hit;
        _scoreWallCollision?.Invoke(camera, titan, WallHitState == ScoreWallHitState.hard_wall_hit, DestroyToken).Forget();
        _callbacks?.OnWallCollision();
    }

    public void PlayRewardRoadSound() => _callbacks?.OnRewardRoadPieceFlyBy();

    /// <summary>
    /// The last piece touched counts, even if its multiplier is lower than one before.
    /// </summary>
    public void SetLastPieceReached(DistanceMeasurementPiece piece, float multiplier)
    {
        (_lastPieceReached, MultiplierReached, AnyDistancePieceReached) = (piece, multiplier, true);
        RestartRest(Clock.UtcNow);
    }

    /// <summary>While time runs slowly, nothing rests.</summary>
    public void RestartRest(DateTime now) => _lastDistancePieceReachTime = now;

    /// <summary>
    /// Zero before the first piece, because the stored time means nothing until then.
    /// </summary>
    public double SecondsSinceLastPiece(DateTime now) => AnyDistancePieceReached ? (now - _lastDistancePieceReachTime).TotalSeconds : 0;

    /// <summary>Confetti where the flight has ended.</summary>
    public void Celebrate()
    {
        // A titan that reached no piece gets no confetti.
        if (_lastPieceReached != null) _confettiTemplate.Create(_lastPieceReached.Transform.Position, Quaternion.Identity);
    }

    /// <summary>
    /// Steps count from the first piece, which is step 0: with a depth of 2, step 24 lies 48 units
    /// along Z.
    /// </summary>
    private Vector3 GetScoreRoadPiecePosition(float step) => _scoreRoadStartingPosition + Vector3.UnitZ * _scoreRoadBlockDepth * step;
}
