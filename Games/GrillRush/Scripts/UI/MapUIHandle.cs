/*
 * Names the asset of the map screen and blocks the UI beneath it.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;

/// <summary>The plan of the restaurant.</summary>
public sealed class MapUIHandle : UIHandle
{
    public override string AddressableKey => "GrillRush/MapUI";

    public override bool IsBlockingLowerUI => true;
}
