namespace Quandrel.Sliding;

using Quandrel.Runtime;

/// <summary>Waits for the signal on his leaf.</summary>
public sealed class SitsReady : Component
{
    /// <summary>His look; it may come later.</summary>
    public required Func<CharacterVisuals?> Rider { get; init; }

    protected override void OnUpdate()
    {
        var rider = Rider();
        if (rider == null || rider.animator == null) return;
        string state = rider.animator.StateOf();
        if (state == "Jump") Enabled = false;
        else if (state != "Slide") rider.animator.Play("Slide");
    }
}
