namespace Quandrel.Runtime;

/// <summary>Where in a frame a wait resumes.</summary>
internal enum WaitStage { Normal, Early, Physics, End }

/// <summary>Waits of one station of the frame; those that are due resume in the order in which they began.</summary>
internal sealed class WaitQueue
{
    private readonly Stack<WaitSource> pool = new();
    private readonly List<WaitSource> running = [];

    public Waiting Begin(World world, double due, Func<bool>? condition, CancellationToken ct)
    {
        if (!pool.TryPop(out var source)) source = new(pool);
        running.Add(source);
        source.Begin(world.Clock.FrameCount, due, condition, ct);
        return new(source);
    }

    public void Resume(World world)
    {
        int end = running.Count, kept = 0;
        long frame = world.Clock.FrameCount;
        double time = world.Clock.Time + 1e-6;
        for (int i = 0; i < end; i++)
        {
            var source = running[i];
            if (!source.IsOver)
            {
                if (!source.IsDue(frame, time))
                {
                    running[kept++] = source;
                    continue;
                }

                source.Finish();
            }

            source.Release();
        }

        running.RemoveRange(kept, end - kept);
    }
}
