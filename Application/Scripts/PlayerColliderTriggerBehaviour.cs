namespace Quandrel.Application;

using Quandrel.Runtime;
using R3;

/// <summary>Knows whether the player stands in the trigger of its object. Whoever listens hears of one change a frame at most.</summary>
public sealed class PlayerColliderTriggerBehaviour : Component, ITriggerEnter, ITriggerExit
{
    private const string PLAYER_TAG = "Player";

    private readonly ReactiveProperty<bool> _isPLayerInTrigger = new(false);
    private bool _lastIsPlayerInTrigger, _isSettingValueNextFrame;

    public ReadOnlyReactiveProperty<bool> IsPLayerInTrigger => _isPLayerInTrigger;

    void ITriggerEnter.OnTriggerEnter(Collider other) => Note(other, true);

    void ITriggerExit.OnTriggerExit(Collider other) => Note(other, false);

    /// <summary>Nobody is told to leave a trigger that is switched off; a player who still stands there enters again with its return.</summary>
    protected override void OnDisabled()
    {
        _lastIsPlayerInTrigger = false;
        _isPLayerInTrigger.Value = false;
    }

    private void Note(Collider other, bool isInside)
    {
        if (other.Object.Tag != PLAYER_TAG) return;
        _lastIsPlayerInTrigger = isInside;
        if (!_isSettingValueNextFrame) SetValueNextFrame(DestroyToken).Forget();
    }

    private async Task SetValueNextFrame(CancellationToken ct)
    {
        _isSettingValueNextFrame = true;
        await Wait.NextFrame(ct);
        _isSettingValueNextFrame = false;
        _isPLayerInTrigger.Value = _lastIsPlayerInTrigger;
    }
}
