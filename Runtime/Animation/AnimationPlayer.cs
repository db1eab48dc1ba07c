namespace Quandrel.Runtime;

/// <summary>What plays clips on its object: by name, or by a table of states.</summary>
public abstract class AnimationPlayer : Component
{
    internal int Slot = -1;

    /// <summary>1 is the clips' own pace, 0 holds, below 0 plays backwards.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Raised with the name of every clip event that is passed, after all animations of the frame have moved.</summary>
    public event Action<string>? EventReached;

    private protected AnimationSystem System => Object.World!.Get<AnimationSystem>();

    protected override void OnEnabled() => System.Join(this);

    protected override void OnDisabled() => System.Leave(this);

    internal abstract void Advance(float seconds);

    internal void Note(ClipEvent reached) => System.Note(this, reached);

    internal void Deliver(ClipEvent reached)
    {
        if (reached.Call is { } call)
        {
            call(Object);
            return;
        }

        EventReached?.Invoke(reached.Name);
        var beside = Object.Components;
        for (int i = 0; i < beside.Count; i++)
            if (beside[i] is IClipListener listener) listener.OnClipEvent(reached.Name);
    }
}
