namespace Quandrel.Application;

using Quandrel.Application.UI;

/// <summary>A plain backdrop, for chests that are opened before the first game.</summary>
public sealed class PregameUIHandle : UIHandle
{
    public override string AddressableKey => "Application/PregameUI";

    public override bool IsBlockingLowerUI => true;
}
