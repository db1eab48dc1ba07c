namespace Quandrel.Application.Scripts.Utils.Engine;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Boxes as areas to place things in.</summary>
public static class BoxColliderExtensions
{
    /// <summary>A point of the world, drawn evenly from the whole box as it stands and is turned.</summary>
    public static Vector3 GetRandomPointInsideCollider(this BoxCollider collider)
    {
        var half = collider.Size / 2;
        var point = new Vector3(Dice.Range(-half.X, half.X), Dice.Range(-half.Y, half.Y), Dice.Range(-half.Z, half.Z));
        return collider.Transform.ToWorld(collider.Centre + point);
    }
}
