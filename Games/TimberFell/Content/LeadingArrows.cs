namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The arrows at the woodcutter's feet. They are drawn over everything, and he must see them: whoever keeps him company makes room for them.
/// </summary>
internal sealed class LeadingArrows
{
    /// <summary>From somebody's feet to an arrow that covers him: to a side, and nearer to us.</summary>
    private const float Aside = .85f, Nearer = .6f;

    private const float Shown = .05f;

    private readonly List<Transform> all = [];

    public LeadingArrows()
    {
        foreach (var way in (ReadOnlySpan<SceneObject?>)[Scenes.FindTagged("Player")?.Find(Lumberjack.Needle), Scenes.FindObject(Caller.Way)])
            if (way != null && way.Find("Arrow") is { } arrow) all.Add(arrow.Transform);
    }

    /// <param name="beyond">So far behind him, as we see it, an arrow still lies on his face: the farther, the taller he is.</param>
    public bool Cover(Vector3 somebody, float beyond)
    {
        foreach (var arrow in all)
        {
            var way = arrow.Position - somebody;
            if (arrow.Object.IsActive && arrow.LocalScale.X > Shown && MathF.Abs(way.X) < Aside && way.Z > -Nearer && way.Z < beyond) return true;
        }

        return false;
    }
}
