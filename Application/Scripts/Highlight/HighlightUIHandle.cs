namespace Quandrel.Application.Highlight;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>The dark cover with its free areas.</summary>
public sealed class HighlightUIHandle(ReadOnlyReactiveProperty<bool> isShown, IReadOnlyReactiveCollection<HighlightArea> highlightedAreas) : UIHandle
{
    public override string AddressableKey => "Application/HighlightUtilityUI";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<bool> IsShown { get; } = isShown;

    public IReadOnlyReactiveCollection<HighlightArea> HighlightedAreas { get; } = highlightedAreas;

    /// <summary>It has left though nobody removed it, as nothing that it showed could be pressed.</summary>
    public bool IsResting { get; set; }
}
