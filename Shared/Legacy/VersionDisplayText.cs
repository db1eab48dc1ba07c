using Quandrel.Application;
using Quandrel.Runtime;

/// <summary>Tells which version is played, on the label beside it.</summary>
public sealed class VersionDisplayText : Component
{
    public Label? _text;

    protected override void OnCreated()
    {
        if (_text == null) _text = Object.Require<Label>();
        _text.Text = Product.Version.Length > 0 ? "Version " + Product.Version : "Version file not present";
    }
}
