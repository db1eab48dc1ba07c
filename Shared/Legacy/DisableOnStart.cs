using Quandrel.Runtime;

/// <summary>Is there from the beginning, but hidden.</summary>
public sealed class DisableOnStart : Component
{
    protected override void OnCreated() => Object.SetActive(false);
}
