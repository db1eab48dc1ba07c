namespace Quandrel.Runtime;

/// <summary>
/// Something that a component does over several frames, one run at a time: starting it again ends the run before, and it never
/// outlives its component's object.
/// </summary>
public sealed class Routine(Component owner)
{
    private CancellationTokenSource? run;

    public bool IsRunning => run is not null;

    /// <summary>Runs at once up to the first wait. Every wait in it takes the token.</summary>
    public void Start(Func<CancellationToken, Task> work)
    {
        Stop();
        Run(work).Forget();
    }

    public void Stop()
    {
        var stopped = run;
        run = null;
        stopped?.Cancel();
    }

    private async Task Run(Func<CancellationToken, Task> work)
    {
        using var own = CancellationTokenSource.CreateLinkedTokenSource(owner.DestroyToken);
        run = own;
        try { await work(own.Token); }
        finally
        {
            if (ReferenceEquals(run, own)) run = null;
        }
    }
}
