namespace Quandrel.Application.Ads;

/// <summary>Something that runs once at a time. Who comes while it runs waits for it and shares its outcome, be it a failure.</summary>
internal sealed class SharedOperation
{
    private TaskCompletionSource<bool>? running;

    public bool IsRunning => running is not null;

    public async Task<bool> Run(Func<Task<bool>> operation)
    {
        var outcome = running = new TaskCompletionSource<bool>();
        try
        {
            bool result = await operation();
            running = null;
            outcome.SetResult(result);
            return result;
        }
        catch (Exception error)
        {
            running = null;
            if (error is OperationCanceledException) outcome.SetCanceled(CancellationToken.None);
            else outcome.SetException(error);
            throw;
        }
    }

    /// <summary>False when nothing runs. A cancelled caller waits for the end all the same, and is told then.</summary>
    public async Task<bool> WaitUntilDone(CancellationToken ct)
    {
        bool result = running is not null && await running.Task;
        ct.ThrowIfCancellationRequested();
        return result;
    }
}
