namespace Quandrel.Application.SaveState;

/// <summary>When a change of the save reaches the disk.</summary>
public enum SerializationTime
{
    /// <summary>With the next frame; all such changes until then share one write.</summary>
    NextFrame = 0,

    /// <summary>Before the call that makes the change returns. It waits for the disk: for what must not be undone.</summary>
    Instant = 1,

    /// <summary>With the next write of any kind.</summary>
    Never = 2,
}
