namespace Quandrel.SomerHop.Content;

using Quandrel.Runtime;

/// <summary>Stays on the surface of the floor, whatever becomes of what it belongs to.</summary>
internal sealed class Lying : Component
{
    protected override void OnLateUpdate() => Transform.Position = Transform.Position with { Y = 0 };
}
