namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where land is paid for at home.</summary>
public static class GoldenRing
{
    private const string Name = "Stand Here";
    private const float Shown = .5f;

    /// <summary>The ring that lies nearest; none while he sees none.</summary>
    public static Vector3? NearestTo(Vector3 player)
    {
        Vector3? nearest = null;
        foreach (var ring in Scenes.FindAll<MeshRenderer>())
        {
            var mark = ring.Object.Parent;
            if (mark == null || mark.Name != Name || mark.Transform.LocalScale.X < Shown) continue;
            var place = mark.Transform.Position;
            if (nearest is not { } best || Vector3.Distance(player, place) < Vector3.Distance(player, best)) nearest = place;
        }

        return nearest;
    }
}
