namespace Quandrel.FuseSprint.Gates;

using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;

/// <summary>Changes the whole row as soon as its first runner comes through, and never again.</summary>
public abstract class GateBase : Component
{
    public string label = "???";
    public Label? _labelText;

    private bool _gateHit;

    public event Action? _onGateActivated;

    /// <summary>True for the first one who asks.</summary>
    public bool GateHit()
    {
        if (_gateHit) return false;
        _gateHit = true;
        _onGateActivated?.Invoke();
        return true;
    }

    public abstract string GetLabel();

    /// <summary>What it does to the row that comes through.</summary>
    public abstract void Apply(CharacterEngine row);

    public void UpdateLabel()
    {
        label = GetLabel();
        if (_labelText != null) _labelText.Text = label;
    }

    public void DefaultHitEffect()
    {
        foreach (var part in Object.GetAllInChildren<MeshRenderer>()) part.Colour = 0x0000FF;
    }

    protected override void OnCreated()
    {
        if (_labelText == null) _labelText = Object.GetInChildren<Label>(includeInactive: true);
        UpdateLabel();
    }
}
