namespace Quandrel.SomerHop;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Shown after a fall; its object waits switched off.</summary>
public sealed class SomerHopFailUI : Component
{
    /// <summary>What is said about it.</summary>
    public Func<string> Message { get; init; } = static () => "";

    public void Set() => Object.Require<EndScreen>().Show(Message());

    public void Retry() => PrototypeMainBehaviour.Instance.EndLevel(completed: false, returnToGameSelection: false);

    public void ReturnToSelection() => PrototypeMainBehaviour.Instance.EndLevel(completed: false, returnToGameSelection: true);
}
