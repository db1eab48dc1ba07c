namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Stops short of whatever must not be stepped on: from there one long step leads over it.</summary>
internal sealed class CarefulPrint : Component
{
    private const float Room = .06f;

    public required Transform Foot { get; init; }

    protected override void OnStarted()
    {
        foreach (var item in SoleMark.FindDangers())
            if (SoleMark.Touches(Foot.Position, item))
                Transform.Position = Transform.Position with { Z = item.Object.Require<BoxCollider>().Bounds.Min.Z - SoleMark.Toes - Room };
    }
}
