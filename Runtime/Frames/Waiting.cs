namespace Quandrel.Runtime;

using System.Runtime.CompilerServices;

/// <summary>
/// A wait that has begun. Await it once and at once, or let it become a <see cref="Task"/> to keep, pass on or await again.
/// </summary>
public readonly struct Waiting
{
    private readonly WaitSource source;

    internal Waiting(WaitSource source) => this.source = source;

    public static implicit operator Task(Waiting waiting) => waiting.AsTask();

    public async Task AsTask() => await this;

    public Awaiter GetAwaiter() => new(source);

    /// <summary>What the compiler asks when it awaits.</summary>
    public readonly struct Awaiter : ICriticalNotifyCompletion
    {
        private readonly WaitSource? source;

        internal Awaiter(WaitSource? source) => this.source = source;

        public bool IsCompleted => source is null || source.IsOver;

        public void GetResult() => source?.TakeResult();

        public void OnCompleted(Action continuation) => source!.Continuation = continuation;

        public void UnsafeOnCompleted(Action continuation) => source!.Continuation = continuation;
    }
}
