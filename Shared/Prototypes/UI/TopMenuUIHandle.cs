namespace Quandrel.GameSelection.UI;

using Quandrel.Application.UI;

/// <summary>The way back out of a prototype.</summary>
public sealed class TopMenuUIHandle : UIHandle
{
    public override string AddressableKey => "TopMenuUiRoot";

    public override bool IsBlockingLowerUI => true;

    /// <summary>Set by the host when nothing is played any more.</summary>
    public bool Close { get; set; }
}
