namespace Quandrel.SomerHop;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Shown at the end of the way; its object waits switched off.</summary>
public sealed class SomerHopLevelCompleteUI : Component
{
    /// <summary>What is said about it.</summary>
    public Func<string> Message { get; init; } = static () => "";

    public void Set() => Object.Require<EndScreen>().Show(Message());

    public void NextLevel() => PrototypeMainBehaviour.Instance.EndLevel(completed: true, returnToGameSelection: false);

    public void ReturnToSelection() => PrototypeMainBehaviour.Instance.EndLevel(completed: true, returnToGameSelection: true);
}
