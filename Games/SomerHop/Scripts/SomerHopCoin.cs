namespace Quandrel.SomerHop;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A coin to fly through. It spins by a degree in each frame.</summary>
public sealed class SomerHopCoin : Component
{
    protected override void OnUpdate() => Transform.Rotate(Vector3.UnitY);
}
