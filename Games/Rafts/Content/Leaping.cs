namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>Wood that leaps to its place is smaller the higher it flies: at its full size it would seem to hang in the air.</summary>
internal sealed class Leaping : Component
{
    private const float PerUnit = .5f, Smallest = .35f;

    protected override void OnLateUpdate() => Transform.LocalScale = new(Math.Clamp(1 - PerUnit * Transform.Position.Y, Smallest, 1));
}
