/*
 * Tracks who works a station with a flag for the employee, one for the player, and
 * _isSomeoneOperating, which drops as soon as any collider leaves the trigger. When the player
 * enters, the last two are set and the indicator starts to pulse; leaving or disabling goes
 * through Stop. _hasEmployee is not cleared again, and once it is set OnTriggerEnter ignores the
 * player.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;

/// <summary>The place from which a station is worked: by the player while he stands there, or by an employee for good.</summary>
public sealed class WorkForceBehaviour : Component, IWorkForceHandler, ITriggerEnter, ITriggerExit
{
    private const float Small = 0.4f, Large = 0.5f, PulseSeconds = 0.5f;

    public required MeshRenderer _indicatorSprite;
    public required Transform _indicatorTransform;
    public required Rgba _activeColor;

    private bool _isSomeoneOperating, _hasEmployee, _hasPlayer;
    private Sequence? _tween;

    /// <summary>
    /// Shares _isSomeoneOperating with the property below, so a player who has just stepped in
    /// makes both true.
    /// </summary>
    public bool HasEmployeeWorkForce => _hasEmployee || _isSomeoneOperating;

    public bool HasPlayerWorkForce => _hasPlayer || _isSomeoneOperating;

    public bool HasEmployee => _hasEmployee;

    public void SpawnEmployee(Template employeeTemplate)
    {
        _hasEmployee = true;
        employeeTemplate.Create(Object);
        UpdateIndicator();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (_hasEmployee || !other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) return;
        _hasPlayer = _isSomeoneOperating = true;
        UpdateIndicator();
        // The earlier pulse has to go first, or two sequences would write the same scale. Starting
        // at 0.4, it grows to 0.5 and shrinks back within a second, so the endless loop has no
        // jump.
        _tween?.Kill();
        _indicatorTransform.LocalScale = new(Small);
        _tween = Tweens.Sequence()
            .Append(_indicatorTransform.TweenScale(new Vector3(Large), PulseSeconds).Ease(Ease.InOutQuad))
            .Append(_indicatorTransform.TweenScale(new Vector3(Small), PulseSeconds).Ease(Ease.InQuad))
            .Endless();
    }

    /// <summary>Whoever leaves disturbs the player at work, too.</summary>
    public void OnTriggerExit(Collider other)
    {
        Stop();
        if (other.Object.TryGet<GrillRushPlayerCharacterBehaviour>(out _)) _hasPlayer = false;
    }

    protected override void OnCreated() => UpdateIndicator();

    protected override void OnDisabled()
    {
        _hasPlayer = false;
        Stop();
    }

    private void Stop()
    {
        _isSomeoneOperating = false;
        UpdateIndicator();
        _tween?.Rewind();
    }

    /// <summary>
    /// With an employee present the active colour stays, even after Stop.
    /// </summary>
    private void UpdateIndicator() => _indicatorSprite.Colour = HasEmployeeWorkForce ? _activeColor : Rgba.White;
}
