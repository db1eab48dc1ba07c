namespace Quandrel.Runtime;

/// <summary>Plays all tweens of a world, in the order in which they were made.</summary>
internal sealed class TweenSystem : IWorldSystem
{
    private readonly List<Tween> running = [];
    private World world = null!;

    public void Attach(World to)
    {
        world = to;
        world.On(FramePhase.Tweens, () => Update(onSteps: false));
        world.On(FramePhase.Physics, () => Update(onSteps: true));
    }

    public void Add(Tween tween) => running.Add(tween);

    /// <summary>Does something with every tween of a target. Those inside a sequence belong to the sequence.</summary>
    public int ForEach(object target, Action<Tween> action)
    {
        int found = 0;
        for (int i = 0, end = running.Count; i < end && i < running.Count; i++)
        {
            var tween = running[i];
            if (!ReferenceEquals(tween.Target, target) || tween.Owner is not null || !tween.IsActive) continue;
            found++;
            action(tween);
        }

        return found;
    }

    /// <summary>Another swing of the same property that has not come to rest.</summary>
    public SwingTween? FindOther(SwingTween swing)
    {
        foreach (var tween in running)
            if (tween.FindSwing(swing) is { } other) return other;
        return null;
    }

    private void Update(bool onSteps)
    {
        double seconds = world.Clock.Delta;
        int end = running.Count, kept = 0;
        for (int i = 0; i < end; i++)
        {
            var tween = running[i];
            if (tween.OnSteps != onSteps || tween.Advance(seconds)) running[kept++] = tween;
        }

        running.RemoveRange(kept, end - kept);
    }
}
