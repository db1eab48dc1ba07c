namespace Quandrel.Runtime;

/// <summary>The stations of a frame, in their order, at which the runtime's systems work.</summary>
public enum FramePhase
{
    /// <summary>Input is sampled and its events are delivered.</summary>
    Input,

    /// <summary>Once for each physics step, before the components' steps.</summary>
    StepStart,

    /// <summary>Once for each physics step, after the components' steps: bodies, triggers, contacts.</summary>
    Physics,

    /// <summary>Every frame after its physics steps, if any: what moves by physics takes the place where it is shown.</summary>
    Poses,

    /// <summary>After all component updates: what the container ticks.</summary>
    Ticks,
    Tweens,
    Animators,

    /// <summary>After the components' late updates.</summary>
    LateTicks,
    Cameras,
    Layout,
    Draw,
}
