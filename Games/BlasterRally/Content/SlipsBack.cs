namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on the places of a string. It slips down the lane towards us, so that it never stays lying round the feet of who turns back or stands.
/// </summary>
internal sealed class SlipsBack : Component
{
    private const float PerSecond = 2.6f;

    /// <summary>The first place is tied to its owner.</summary>
    protected override void OnUpdate()
    {
        if (Transform.Parent is null) Transform.Position -= Vector3.UnitZ * (PerSecond * Clock.Delta);
    }
}
