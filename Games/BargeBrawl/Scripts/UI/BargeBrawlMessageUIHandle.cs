/*
 * Carries a flag to the message screen, which waits for it before closing.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.UI;
using R3;

/// <summary>Tells that the home island waits for everybody.</summary>
public sealed class BargeBrawlMessageUIHandle(ReadOnlyReactiveProperty<bool> canBeClosed) : UIHandle
{
    public override string AddressableKey => "BargeBrawl/BargeBrawlMessageUI";

    public override bool IsBlockingLowerUI => true;

    /// <summary>
    /// Read-only here, so only the holder of the source property can let the screen close.
    /// </summary>
    public ReadOnlyReactiveProperty<bool> CanBeClosed { get; } = canBeClosed;
}
