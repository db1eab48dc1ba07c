/*
 * Holds a gate's colour, shows the model that belongs to it and passes each runner who enters on
 * to his visuals, which decide what the colour does. SetColor has to run before the gate is met,
 * since it replaces a missing colour.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>Paints whoever runs through.</summary>
public sealed class ColorGateVisual : Component, ITriggerEnter
{
    public Color _color;

    /// <summary>How it looks in each colour.</summary>
    public required IReadOnlyList<SceneObject> _gatesByColor;

    public Color Color => _color;

    public void SetColor()
    {
        if (_color == Color.NoColor)
        {
            Log.Info($"No color assigned to color gate {Object.Name}! assigning random");
            // The pick is stored, so later calls and the runner get the same colour that is shown.
            _color = CollectableVisual.PickColor();
        }

        Show(_gatesByColor, _color);
    }

    /// <summary>For those who build levels.</summary>
    public void EDITOR_SetColor(Color color)
    {
        _color = color;
        SetColor();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<CharacterCollider>() is { } character) character.CharacterVisuals.OnColorGateCollide(this);
        else Log.Warning($"Something collided with collectable didn't have CharacterCollider script! collider game object: {other.Object.Name}");
    }

    internal static void Show(IReadOnlyList<SceneObject> gatesByColor, Color color)
    {
        // The colour's number is the index into the list, so the list must keep the order of the
        // enum.
        for (int i = 0; i < gatesByColor.Count; i++) gatesByColor[i].SetActive(i == (int)color);
    }
}
