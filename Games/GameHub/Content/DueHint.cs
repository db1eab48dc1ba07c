namespace Quandrel.GameHub.Content;

using Quandrel.Runtime;

/// <summary>Keeps a hint to itself until there is something to explain.</summary>
internal sealed class DueHint : Component
{
    public required SphereCollider Near { get; init; }
    public required Func<bool> IsDue { get; init; }

    protected override void OnCreated() => Near.Enabled = IsDue();

    protected override void OnUpdate() => Near.Enabled = IsDue();
}
