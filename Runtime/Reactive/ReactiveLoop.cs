namespace Quandrel.Runtime;

using R3;

/// <summary>Runs once a frame what reactive streams do over time.</summary>
internal sealed class ReactiveLoop : IWorldSystem
{
    private const double Rounding = 1e-6;
    private readonly List<IFrameRunnerWorkItem> items = [];
    private readonly List<ReactiveTimer> timers = [];

    public void Attach(World world) => world.On(FramePhase.Ticks, () =>
    {
        Run(items, world.Clock.FrameCount, static (item, frame) => item.MoveNext(frame));
        Run(timers, world.Clock.Time + Rounding, static (timer, time) => timer.Tick(time));
    });

    public void Add(IFrameRunnerWorkItem item) => items.Add(item);

    public void Add(ReactiveTimer timer) => timers.Add(timer);

    /// <summary>Keeps what has more to do; what joins meanwhile has its first turn in the next frame.</summary>
    private static void Run<T, TNow>(List<T> list, TNow now, Func<T, TNow, bool> turn)
    {
        int end = list.Count, kept = 0;
        for (int i = 0; i < end; i++)
        {
            var item = list[i];
            bool goesOn = false;
            try { goesOn = turn(item, now); }
            catch (Exception error) { Log.Error(error, "A stream over time"); }
            if (goesOn) list[kept++] = item;
        }

        list.RemoveRange(kept, end - kept);
    }
}
