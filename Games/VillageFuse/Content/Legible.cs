namespace Quandrel.VillageFuse.Content;

using Quandrel.Runtime;

/// <summary>What grows and shrinks is seen only while it is large enough to be read.</summary>
internal sealed class Legible : Component
{
    private const float Smallest = .7f;

    public required CanvasGroup Face { get; init; }

    protected override void OnLateUpdate() => Face.Alpha = Transform.LocalScale.X < Smallest ? 0 : 1;
}
