namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Gone once the player has done what it says.</summary>
public sealed class UntilDone : Component
{
    public required Func<bool> IsDone { get; init; }

    protected override void OnUpdate()
    {
        if (IsDone()) Object.Destroy();
    }
}
