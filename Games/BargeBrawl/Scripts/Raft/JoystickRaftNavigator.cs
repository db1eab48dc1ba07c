/*
 * Turns joystick events into a direction that a raft can read at any time: pressing and dragging
 * both store the latest way, and letting go stores an absent one. Dispose ends both subscriptions,
 * after which Direction keeps its last value.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Shared.Joystick;
using Quandrel.Utils;
using R3;

/// <summary>Lets the player steer, for as long as his raft sails.</summary>
public sealed class JoystickRaftNavigator : IRaftNavigator
{
    private readonly ReactiveProperty<Option<Vector2>> _direction = new();
    private readonly CompositeDisposable _disposables = [];

    public JoystickRaftNavigator(IJoystickController joystickController)
    {
        joystickController.Pressed.Merge(joystickController.DirectionChanged).Subscribe(way => _direction.Value = new(way)).AddTo(_disposables);
        joystickController.Released.Subscribe(_ => _direction.Value = default).AddTo(_disposables);
    }

    public ReadOnlyReactiveProperty<Option<Vector2>> Direction => _direction;

    public void Dispose() => _disposables.Dispose();
}
