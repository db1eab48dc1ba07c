/*
 * Swaps a boar's eyes for a pinched pair for .35 seconds after its Entity is hurt. The event only
 * sets a deadline, which OnUpdate compares with the clock.
 */
namespace Quandrel.CritterCare.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Pinches a boar's eyes for a moment when it is hit, whatever else it does with them.</summary>
public sealed class Wincing : Component
{
    private const float Seconds = .35f;

    private SceneObject _eyes = null!, _pinched = null!;
    private float _until;

    public required Entity Entity { get; init; }
    public required SceneObject Head { get; init; }

    protected override void OnCreated()
    {
        _eyes = Head.Find("Eyes")!;
        Head.Add(_pinched = new SceneObject("Pinched Eyes", Critters.HurtBoar.EyesAt, active: false) { Critters.HurtBoar.Eyes.Drawn() });
        Entity.Hurt += () => _until = Clock.Time + Seconds;
    }

    protected override void OnUpdate()
    {
        bool hurts = Clock.Time < _until;
        // Nothing to do while the right pair already shows; another hit before the deadline just
        // moves it on.
        if (hurts == _pinched.ActiveSelf) return;
        _pinched.SetActive(hurts);
        _eyes.SetActive(!hurts);
    }
}
