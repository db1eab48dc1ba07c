namespace Quandrel.PileDelve;

using Quandrel.Runtime;

/// <summary>The turning tower of rings, with the goal below the last one.</summary>
public sealed partial class Stack : Component
{
    private const float Twist = -3, Reach = 15;

    public required PileDelveLevels _levels;
    public required Ring _goalRing;

    /// <summary>The soft colours, taken in turn by the levels.</summary>
    public required Material[] _softMaterials;

    public float _defaultRotateSpeed = 48;

    /// <summary>Noted by those who build towers by hand.</summary>
    public List<Segment> StackSegments = [];

    private float _rotateSpeed;
    private bool _spin = true;
    private int _awake;

    /// <summary>The rings of the level, from the top down; broken ones stay.</summary>
    public List<Ring> Rings { get; private set; } = [];

    /// <summary>What the soft segments of the level are made of.</summary>
    public required Material RingMaterial { get; set; }

    /// <summary>Builds the tower of a level in place of the one before.</summary>
    /// <returns>How many rings it has.</returns>
    public int Setup(int levelIndex, int stackHeight)
    {
        foreach (var ring in Rings) ring.Object.Destroy();
        Rings = [];
        _awake = 0;
        int count = CreateStack(levelIndex, stackHeight);
        float twist = _defaultRotateSpeed < 0 ? -Twist : Twist;      // a tower that turns back is its mirror image
        for (int i = 0; i < Rings.Count; i++) Rings[i].Transform.LocalAngles = new(0, twist * i, 0);
        SetRotateSpeed(1);
        return count;
    }

    /// <summary>
    /// Lets the ball feel the rings that it may soon look at or touch. The others only turn: hundreds of shapes that move in every step
    /// would cost more than all the rest of the game.
    /// </summary>
    public void WakeRings(float ballHeight)
    {
        while (_awake < Rings.Count && Rings[_awake].Transform.Position.Y > ballHeight - Reach) Rings[_awake++].Wake();
    }

    /// <summary>Breaks whatever still hangs over the ring on which the ball has landed.</summary>
    public void ClearRingsAboveCurrent(Ring currentRing)
    {
        float height = currentRing.Transform.Position.Y;
        foreach (var ring in Rings)
            if (!ring.Dead && ring.Transform.Position.Y > height) ring.Die();
    }

    public void SetRotateSpeed(float multiplier) => _rotateSpeed = _defaultRotateSpeed * multiplier;

    public void StopSpinning() => _spin = false;

    protected override void OnCreated() => SetRotateSpeed(1);

    protected override void OnUpdate()
    {
        if (_spin) Transform.Rotate(new(0, _rotateSpeed * Clock.Delta, 0));
    }
}
