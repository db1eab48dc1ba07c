using Quandrel.Runtime;

/// <summary>Plays the tweens that it is given one after another, in their order.</summary>
public sealed class TweenChain : Component
{
    private readonly Queue<Sequence> SequenceQueue = new();

    /// <summary>Something is left to play.</summary>
    public new bool IsRunning() => SequenceQueue.Count > 0;

    public void AddAndPlay(Tween tween)
    {
        var sequence = Tweens.Sequence().Append(tween).OnComplete(OnComplete);
        sequence.Pause();
        SequenceQueue.Enqueue(sequence);
        if (SequenceQueue.Count == 1) sequence.Play();
    }

    /// <summary>Stops everything where it is, without a word to those who wait for its end.</summary>
    public void Destroy()
    {
        foreach (var sequence in SequenceQueue) sequence.Kill();
        SequenceQueue.Clear();
    }

    private void OnComplete()
    {
        SequenceQueue.Dequeue();
        if (SequenceQueue.TryPeek(out var next)) next.Play();
    }
}
