namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Lets its children float to the right, and come back from the left: clouds.</summary>
public sealed class Drifting : Component
{
    /// <summary>Units a second.</summary>
    public float Speed { get; init; } = .25f;

    /// <summary>From where they come to where they vanish, around the middle.</summary>
    public float Width { get; init; } = 24;

    protected override void OnUpdate()
    {
        foreach (var child in Object.Children)
        {
            var place = child.Transform.LocalPosition;
            float side = place.X + Speed * Clock.Delta;
            child.Transform.LocalPosition = place with { X = side > Width / 2 ? side - Width : side };
        }
    }
}
