/*
 * Searches a canvas tree depth first: a node's own components may rule out its whole subtree, then
 * its children are tried, and only then the node itself.
 */
namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Finds the foremost element below a point that catches touches: later children first, parents last.</summary>
internal static class TouchSearch
{
    public static SceneObject? Find(SceneObject node, Vector2 point)
    {
        if (!node.IsActive || node.Transform is not RectTransform rect) return null;
        // Being outside does not end the search, as children may reach beyond this rectangle; an
        // enabled mask makes it final.
        bool inside = rect.Contains(point), catches = false;
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case CanvasGroup { Enabled: true, BlocksTouches: false }: return null;
                case Canvas { Enabled: false } or Canvas { CatchesTouches: false }: return null;
                case Mask { Enabled: true } when !inside: return null;
                case CanvasElement { IsRunning: true, CatchesTouches: true }: catches = true; break;
            }

            // Also asked of a component that has just set catches; a refusal drops the children
            // too.
            if (components[i] is ITouchFilter filter && components[i].IsRunning && !filter.CatchesTouch(point)) return null;
        }

        var children = node.Children;
        for (int i = children.Count - 1; i >= 0; i--)
            if (Find(children[i], point) is { } found) return found;
        return inside && catches ? node : null;
    }
}
