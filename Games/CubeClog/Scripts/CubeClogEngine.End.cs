namespace Quandrel.CubeClog;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>When no car can be filled any more, the arcade asks whether to begin again. Whoever is left may still be tapped.</summary>
public sealed partial class CubeClogEngine
{
    private const float LastLook = 1.6f;

    private float _stuckFor;

    public bool IsOver { get; private set; }

    private void LookForTheEnd()
    {
        if (IsOver) return;
        // Who was on his way when the last car was ordered may fill another one.
        if (_currentVehicle == null && _walking == 0 && CanFillVehicle()) RequestNextVehicle(DestroyToken).Forget();
        _stuckFor = _walking == 0 && !_vehicleRequested && !CanFillVehicle() ? _stuckFor + Clock.Delta : 0;
        if (_stuckFor < LastLook) return;
        IsOver = ArcadeVisit.Current.IsOver = true;
    }

    private bool CanFillVehicle()
    {
        if (_currentVehicle == null) return _nextVehicle != null || ColorsWithRequiredBlocks().Count > 0;
        int free = _currentVehicle.BlockSlots.Count(static seat => seat.Object.Children.Count == 0);
        return free == 0 || CountLeft(_currentVehicle.Type) >= free;
    }
}
