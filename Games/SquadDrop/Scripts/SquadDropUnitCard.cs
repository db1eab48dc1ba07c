/*
 * Offers one unit template at its price and passes a press on to the engine. The engine calls
 * Setup once, then SetActive whenever the resources are shown anew.
 */
namespace Quandrel.SquadDrop;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>One kind of unit for sale: shows it with its price, and wakes up when there is enough to pay it.</summary>
public sealed class SquadDropUnitCard : Component
{
    private const float PUNCH = .1f, PUNCH_SECONDS = .2f;

    public required Label _unitCostText;
    public required Transform _unitModelParent;
    public required Image _dimmer, _resourceIconDimmer;
    public bool Active;

    private SquadDropEngine _engine = null!;
    private Template<SquadDropUnit> _unit = null!;
    private int _cost;

    public int Cost => _cost;

    /// <summary>Whom it sells.</summary>
    public Template<SquadDropUnit> Unit => _unit;

    public void Setup(Template<SquadDropUnit> unit)
    {
        (_engine, _unit, _cost) = (Scenes.Find<SquadDropEngine>()!, unit, unit.Inert.Cost);
        _unitCostText.SetNumber(_cost);
        // A complete unit, which Setup with ui true poses without starting its loop. The engine
        // gathers its units before it makes the cards, so this model does not join the battle.
        var model = unit.Create(_unitModelParent.Object);
        model.Object.SetLayer(ModelView.UiLayer);
        foreach (var particles in model.Object.GetAllInChildren<Particles>()) particles.Remove();
        model.Setup(ui: true);
    }

    public void SetActive(bool active)
    {
        if (active && !Active)
        {
            // Ends a running punch first, or the swollen scale would be taken as the base of the
            // next.
            Transform.CompleteTweens();
            Transform.TweenPunchScale(Transform.LocalScale * PUNCH, PUNCH_SECONDS);
        }

        Active = active;
        _dimmer.Object.SetActive(!active);
        _resourceIconDimmer.Object.SetActive(!active);
    }

    public void CardPressed()
    {
        // BuyUnit subtracts the price without asking, so Active is what keeps the count from going
        // below zero.
        if (Active && _engine.GameActive) _engine.BuyUnit(_unit);
    }
}
