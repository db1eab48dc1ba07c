namespace Quandrel.Runtime;

using System.Runtime.CompilerServices;

/// <summary>
/// A wait that has begun. Await it once and at once, or let it become a <see cref="Task"/> to keep, pass on or await again.
/// </summary>
public readonly struct Waiting
{
    private readonly WaitSource? source;
    private readonly int use;

    internal Waiting(WaitSource source) => (this.source, use) = (source, source.Use);

    public static implicit operator Task(Waiting waiting) => waiting.AsTask();

    public async Task AsTask() => await this;

    public Awaiter GetAwaiter() => new(source, use);

    /// <summary>What the compiler asks when it awaits.</summary>
    public readonly struct Awaiter : ICriticalNotifyCompletion
    {
        private readonly WaitSource? source;
        private readonly int use;

        internal Awaiter(WaitSource? source, int use) => (this.source, this.use) = (source, use);

        public bool IsCompleted
        {
            get
            {
                if (source is null) return true;
                // Its source may serve another wait by now, which would never end.
                if (source.Use != use || source.Continuation is not null)
                    throw new InvalidOperationException("A wait can be awaited only once. Keep it as a Task to await it again.");
                return source.IsOver;
            }
        }

        public void GetResult() => source?.TakeResult();

        public void OnCompleted(Action continuation) => source!.Continuation = continuation;

        public void UnsafeOnCompleted(Action continuation) => source!.Continuation = continuation;
    }
}
