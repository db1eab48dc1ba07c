namespace Quandrel.TitanDash;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>
/// Bursts in slow motion. One on the road lets through who has its colour or, without a colour, is large enough; one on the score road
/// is there for the flying titan.
/// </summary>
public sealed class WallVisual : Component, ITriggerEnter
{
    private const float SlowestTime = 0.2f, SlowingSeconds = 0.3f, RecoverySeconds = 0.2f, SettlingSeconds = 3;

    /// <summary>Whatever lies on the road is slower.</summary>
    private const float Falling = 3;

    private const float ScoreWallPower = 2000, RunningWallPower = 300, ExplosionRadius = 4;

    public bool _scoreRoadWall;
    public Color _color;

    /// <summary>The size that a wall without a colour asks for.</summary>
    public int _wallLevel;

    public required Label _wallLevelText;
    public required SceneObject _wallLevelTextObject;

    /// <summary>By colour.</summary>
    public required IReadOnlyList<Material> _colorMaterials;
    public required Body[] _rigidbodies;
    public required MeshRenderer[] _meshRenderers;
    public required VirtualCamera _camera;

    private bool _collided, _slowedDown;
    private CancellationTokenSource? _customCt;
    private TitanDashCharacterVisuals? _characterVisuals;

    /// <summary>Raised when its pieces fly, with who broke it.</summary>
    public event Action<Transform>? Burst;

    /// <summary>Of two walls touched together, the one of the runner's colour decides.</summary>
    private bool IsOverruled =>
        _characterVisuals != null && _color != Color.NoColor && _characterVisuals.TriggeredRightColorWall && _characterVisuals.Color != _color;

    public void SetColors()
    {
        bool hasLabel = !_scoreRoadWall && _color == Color.NoColor;
        _wallLevelTextObject.SetActive(hasLabel);
        if (hasLabel) _wallLevelText.Text = "Lv. " + (_wallLevel + 1).ToInvariantString();
        foreach (var piece in _meshRenderers) piece.SharedMaterial = _colorMaterials[(int)_color];
    }

    /// <summary>For those who build levels.</summary>
    public void EDITOR_SetColor(Color color)
    {
        _color = color;
        SetColors();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (_collided) return;
        if (_scoreRoadWall) MeetTitan(other);
        else if (other.Get<CharacterCollider>() is { } character) MeetRunner(character);
    }

    private void MeetTitan(Collider other)
    {
        if (other.Get<BossCollider>() is not { } boss) return;
        _collided = true;
        foreach (var visuals in boss.LevelVisuals) visuals.InvokeScoreWallCollision(_camera, other.Transform);
        Break(other.Transform, DestroyToken).Forget();
    }

    private void MeetRunner(CharacterCollider character)
    {
        _wallLevelTextObject.SetActive(false);
        if (!character.IsImmortal)
        {
            _collided = true;
            _characterVisuals = character.CharacterVisuals;
            _customCt = _characterVisuals.OnWallCollision(_color, _wallLevel, _camera);
        }

        Break(character.Transform, DestroyToken).Forget();
    }

    private async Task Break(Transform breaker, CancellationToken ct)
    {
        foreach (var piece in _rigidbodies) piece.IsKinematic = false;
        await BurstSlowly(breaker, ct);
        await Wait.Seconds(SettlingSeconds, ct);
        foreach (var piece in _rigidbodies)
            if (piece.Velocity.Length() < Falling) piece.IsKinematic = true;       // what falls past the road would stay in the air
    }

    private void Explode(Transform breaker)
    {
        float power = _scoreRoadWall ? ScoreWallPower : RunningWallPower;
        foreach (var piece in _rigidbodies) piece.AddExplosion(power, breaker.Position, ExplosionRadius);
        Burst?.Invoke(breaker);
    }

    /// <summary>Time runs as usual again when this ends, whichever way.</summary>
    private async Task BurstSlowly(Transform breaker, CancellationToken ct)
    {
        if (_slowedDown) return;
        _slowedDown = true;
        if (_scoreRoadWall) Explode(breaker);       // the titan would be far away before time has slowed down
        using var time = Clock.Scale(1, Object.Name);
        try
        {
            bool isCancelled = false;
            var slowing = Tweens.Number(1, SlowestTime, SlowingSeconds, scale => time.Scale = scale).For(this);
            while (slowing.IsActive)
            {
                if (!isCancelled && IsOverruled)
                {
                    _customCt!.Cancel();
                    isCancelled = true;
                }

                await Wait.NextFrame(ct);
            }

            if (!_scoreRoadWall) Explode(breaker);
            if (!isCancelled) await Tweens.Number(SlowestTime, 1, RecoverySeconds, scale => time.Scale = scale).For(this).Finished(ct);
        }
        finally
        {
            _slowedDown = false;
            if (_characterVisuals != null && _characterVisuals.Color == _color) _characterVisuals.ResetRightColorWallTrigger();
        }
    }
}
