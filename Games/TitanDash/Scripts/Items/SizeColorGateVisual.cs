namespace Quandrel.TitanDash;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>Makes runners of its colour larger and all others smaller, once.</summary>
public sealed class SizeColorGateVisual : Component, ITriggerEnter
{
    public int _sizeScore;
    public Color _color;
    public required Label _sizeScoreTextMesh;

    /// <summary>How it looks in each colour.</summary>
    public required IReadOnlyList<SceneObject> _gatesByColor;

    private bool _passedTrough;

    public int SizeScore => _sizeScore;
    public Color Color => _color;

    public void SetColor()
    {
        if (_color == Color.NoColor)
        {
            Log.Info($"No color assigned to size color gate {Object.Name}! assigning random for runtime");
            _color = CollectableVisual.PickColor();
        }

        ColorGateVisual.Show(_gatesByColor, _color);
    }

    /// <summary>For those who build levels.</summary>
    public void EDITOR_SetColor(Color color)
    {
        _color = color;
        SetColor();
    }

    /// <summary>Tells the runner what it would do to him now.</summary>
    public void OnPlayerColorChange(Color playerColor) =>
        _sizeScoreTextMesh.Text = (playerColor == _color ? "+" : "-") + _sizeScore.ToInvariantString();

    public void OnTriggerEnter(Collider other)
    {
        if (_passedTrough) return;
        _passedTrough = true;
        if (other.Get<CharacterCollider>() is { } character) character.CharacterVisuals.OnSizeColorGateCollide(this);
        else Log.Error($"Something collided with collectable didn't have CharacterCollider script! collider game object: {other.Object.Name}");
    }
}
