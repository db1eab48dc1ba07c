/*
 * Throws things to random spots around it, then refuses to throw until a recharge time has passed.
 * Dispense resets the clock, throws and shows the bar; OnUpdate counts and fills the bar, and at
 * the end hides it and closes the item that asked. A _time below _rechargeTime means that it is
 * still winding up.
 */
namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Home.Pets;
using Quandrel.Runtime;

/// <summary>Throws toys for the pet, then has to wind up again.</summary>
public sealed class ObjectDispenser : Component
{
    private const int LandingTries = 4;
    private const float JumpHeight = 4, JumpSeconds = .7f, TurnSeconds = .69f, BarPause = .6f, BarSeconds = .5f;
    private static readonly Vector3 LandingPunch = new(.2f, -.2f, .2f);

    public required Template _objectToDispense;
    public int _amountToDispense = 1;
    public float _dispenseRadius = 2;
    public float _rechargeTime = 4;
    public required Transform _rechargeBarParent, _rechargeBar;
    public bool _onlyDispenseIfPetsActive = true;

    private InteractableItemBehavior? _interactable;
    private PetsEngine? _petsEngine;
    private float _time;
    private bool _barActive;

    /// <param name="interactable">Who asks; closed again when the next throw is ready.</param>
    public void Dispense(InteractableItemBehavior interactable)
    {
        // A refused call changes nothing: the clock runs on, and the earlier caller is still the
        // one to be closed.
        if ((_onlyDispenseIfPetsActive && _petsEngine == null) || _time < _rechargeTime) return;
        (_interactable, _time) = (interactable, 0);
        for (int i = 0; i < _amountToDispense; i++) Throw();
        ShowBar();
    }

    protected override void OnStarted()
    {
        _rechargeBarParent.Object.SetActive(false);
        // Starts out full, so that the first throw need not wait.
        _time = _rechargeTime;
        if (_onlyDispenseIfPetsActive) _petsEngine = Scenes.Find<PetsEngine>();
    }

    protected override void OnUpdate()
    {
        if (!_barActive) return;
        _time += Clock.Delta;
        // Capped at 1, as the last frame may overshoot: 2 of 4 seconds fill half the bar.
        _rechargeBar.LocalScale = new(MathF.Min(_time / _rechargeTime, 1), 1, 1);
        if (_time < _rechargeTime) return;
        _barActive = false;
        // A new throw may come while the bar still shrinks. ShowBar kills this tween first, so
        // that it cannot hide the new bar.
        _rechargeBarParent.TweenScale(0, BarSeconds).OnComplete(() => _rechargeBarParent.Object.SetActive(false));
        if (_interactable != null) _interactable.Close();
    }

    protected override void OnDestroyed() => _rechargeBarParent.KillTweens();

    private void Throw()
    {
        var thing = _objectToDispense.Create(Transform.Position,
            Angles3.ToRotation(Dice.Range(0f, 360), Dice.Range(0f, 360), Dice.Range(0f, 360))).Transform;
        Tweens.Sequence()
            .Append(thing.TweenRotate(Vector3.Zero, TurnSeconds))
            .Join(thing.TweenJump(FindLanding(LandingTries), JumpHeight, JumpSeconds))
            .Append(thing.TweenPunchScale(LandingPunch, .3f, 1, .2f));
    }

    /// <summary>
    /// Takes the first random spot that has ground below it, looking down from one unit above. If
    /// all tries miss, the thing lands at the dispenser itself.
    /// </summary>
    private Vector3 FindLanding(int tries)
    {
        for (int i = 0; i < tries; i++)
        {
            var aside = Dice.InCircle() * _dispenseRadius;
            var point = Transform.Position + new Vector3(aside.X, 0, aside.Y);
            if (Physics.Raycast(point + Vector3.UnitY, -Vector3.UnitY, out _, layers: Layers.Mask(Layers.Ground))) return point;
        }

        return Transform.Position;
    }

    private void ShowBar()
    {
        _rechargeBarParent.KillTweens();
        _rechargeBarParent.Object.SetActive(true);
        _rechargeBarParent.Rotation = Quaternion.Identity;
        _rechargeBarParent.LocalScale = Vector3.Zero;
        // Tied to the bar's parent, so that KillTweens on it also ends this sequence during its
        // pause.
        Tweens.Sequence().Wait(BarPause).Append(_rechargeBarParent.TweenScale(1, BarSeconds)).For(_rechargeBarParent);
        _barActive = true;
    }
}
