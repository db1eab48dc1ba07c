/*
 * Keeps a runner's power, extra damage, fire rate and visual level in reactive properties, which
 * his text, colour and shooter follow by themselves. OnCreated subscribes the text and the colour,
 * and Setup derives the shooter's damage and interval, so the setters need no further call.
 * Touches and collisions are passed on as events and change nothing here. Forward he moves by
 * velocity, sideways by position.
 */
namespace Quandrel.FuseSprint.Character;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>
/// One runner. He waits on the track until the row takes him in. Then he runs, shoots and holds on to his neighbours until he crashes or
/// melts into another one. His other files: neighbours, and what becomes of him.
/// </summary>
public sealed partial class RunnerCharacter : Component, ITriggerEnter, ICollisionEnter
{
    private const string ANIM_TRIGGER_TAKE_DAMAGE = "Take Damage", ANIM_BOOL_MOVING = "moving";
    /// <summary>
    /// A swipe over half the screen moves him 3 units.
    /// </summary>
    private const float UnitsPerScreen = 6, Edge = 3.9f, Friction = 0.6f;
    private const float SlowestInterval = 0.5f, IntervalPerRate = 0.03f, Lighter = 0.2f;

    public required Animator _animator;
    public required Collider _collider, _trigger;
    public required Body _rigidBody;
    public required Shooter _shooter;
    public required CharacterBackText _levelText;

    /// <summary>By how often he has grown.</summary>
    public required Rgba[] _levelColors;

    public required Material _defaultMaterial, _finalMaterial;
    public required Rgba _finalColor;

    /// <summary>Dresses all of him.</summary>
    public required Coat _skinnedMeshRenderer;

    public required Particles _mergeParticles;

    /// <summary>What swells when he grows.</summary>
    public required Transform _look;

    private readonly ReactiveProperty<int> _power = new(1), _additionalDamage = new(0), _visualLevel = new(0);
    private readonly ReactiveProperty<float> _fireRate = new(1);
    /// <summary>
    /// Set by TakeDamageAndDie; nothing in this class takes it back.
    /// </summary>
    private bool _hasDied;

    /// <summary>His trigger, or he himself, has touched something.</summary>
    public event Action<Collider>? TriggerEntered;

    /// <summary>He has run into something.</summary>
    public event Action<RunnerCharacter, Collider>? CollisionEntered;

    public bool HasDied => _hasDied;

    /// <summary>
    /// Measured from x 0 to both sides; exactly 3.9 is already out.
    /// </summary>
    public bool IsOutOfBounds => MathF.Abs(Transform.Position.X) >= Edge;

    public void SetPower(int power) => _power.Value = power;

    public int GetPower() => _power.Value;

    public void SetAdditionalDamage(int damage) => _additionalDamage.Value = damage;

    public int GetAdditionalDamage() => _additionalDamage.Value;

    public void SetFireRate(float rate) => _fireRate.Value = rate;

    public float GetFireRate() => _fireRate.Value;

    public void ShowPowerText() => _levelText.Visible = true;

    public void HidePowerText() => _levelText.Visible = false;

    public void SetFrictionless() => _rigidBody.Friction = 0;

    public void SetFriction() => _rigidBody.Friction = Friction;

    public void StartShooting() => _shooter.SetActive(true);

    public void StopShooting() => _shooter.SetActive(false);

    public void StartMoveAnimation() => _animator.Set(ANIM_BOOL_MOVING, true);

    public void StopMoveAnimation() => _animator.Set(ANIM_BOOL_MOVING, false);

    public void KillVelocity() => _rigidBody.Velocity = Vector3.Zero;

    /// <summary>
    /// Power 4 with 2 extra damage gives shots of 6. The interval falls as the rate grows: rate 1
    /// gives 0.47, rate 10 gives 0.2. Both streams stay live, so later changes reach the shooter
    /// without another Setup.
    /// </summary>
    public void Setup(Projectiles projectiles, IProjectileShotCallbacks shotCallbacks, IProjectileHitCallbacks hitCallbacks) => _shooter.Setup(
        projectiles, _power.CombineLatest(_additionalDamage, static (power, more) => power + more),
        _fireRate.Select(static rate => SlowestInterval - IntervalPerRate * rate), shotCallbacks, hitCallbacks);

    /// <summary>
    /// The vertical speed is kept so that he can still fall. The sideways one is zeroed, since
    /// steering goes through MoveSideways.
    /// </summary>
    public void MoveForward(float speed) => _rigidBody.Velocity = new(0, _rigidBody.Velocity.Y, speed);

    /// <param name="normalizedDelta">A share of the screen's width.</param>
    public void MoveSideways(float normalizedDelta) => Transform.Position += new Vector3(normalizedDelta * UnitsPerScreen, 0, 0);

    /// <summary>
    /// Shots are lighter than the runner. A listed colour is raised by 0.2; past the end of the
    /// list the hue comes at 0.9 instead of his own 0.7 and needs no raise.
    /// </summary>
    public Rgba GetShooterColor() =>
        Lighten(_visualLevel.Value < _levelColors.Length ? _levelColors[_visualLevel.Value] : HueOf(_visualLevel.Value, 0.9f),
        _visualLevel.Value < _levelColors.Length ? Lighter : 0);

    public void OnTriggerEnter(Collider other) => TriggerEntered?.Invoke(other);

    public void OnCollisionEnter(in Impact impact) => CollisionEntered?.Invoke(this, impact.Other);

    /// <summary>
    /// A reactive property hands its current value to a new subscriber, so a fresh runner shows
    /// power 1 and the first colour at once. The token ends both subscriptions with him.
    /// </summary>
    protected override void OnCreated()
    {
        _power.Subscribe(OnPowerChanged).RegisterTo(DestroyToken);
        _visualLevel.Subscribe(OnVisualLevelChanged).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// A changed power also brings back a text that HidePowerText has hidden, so hide it after the
    /// last change.
    /// </summary>
    private void OnPowerChanged(int power)
    {
        _levelText.Text = power.ToInvariantString();
        ShowPowerText();
    }

    /// <summary>
    /// The level counts calls of Grow, not power: SetPower alone leaves the colour as it is.
    /// </summary>
    private void OnVisualLevelChanged(int level)
    {
        _skinnedMeshRenderer.Colour = level < _levelColors.Length ? _levelColors[level] : HueOf(level, 0.7f);
        _shooter.SetColor(GetShooterColor());
    }

    /// <summary>
    /// Levels lie 0.2 apart in hue, and the float divisor keeps that fraction.
    /// </summary>
    private static Rgba HueOf(int level, float value) => Rgba.FromHsv(level / 5f, 0.9f, value);

    /// <summary>
    /// Channels go from 0..255 to 0..1 before the raise: 102 with 0.2 becomes 0.6. Sums above 1 are
    /// passed on as they are.
    /// </summary>
    private static Rgba Lighten(Rgba colour, float by) => Rgba.FromFloats(colour.R / 255f + by, colour.G / 255f + by, colour.B / 255f + by);
}
