namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Scenery without end: what the fall leaves behind above comes up again from below.</summary>
public sealed class Passing : Component
{
    /// <summary>Whose height counts.</summary>
    public required Transform Around { get; init; }

    /// <summary>After so many units the scenery repeats.</summary>
    public required float Height { get; init; }

    /// <summary>Units a second to the side, for clouds; they come back after <see cref="Width"/>.</summary>
    public float Drift { get; init; }

    public float Width { get; init; } = 24;

    protected override void OnLateUpdate()
    {
        float height = Around.Position.Y;
        for (int i = 0; i < Object.Children.Count; i++)
        {
            var item = Object.Children[i].Transform;
            var place = item.LocalPosition;
            float above = place.Y - height, rounds = MathF.Round(above / Height);
            float side = Drift == 0 ? place.X : place.X + Drift * Clock.Delta;
            if (side > Width / 2) side -= Width;
            if (rounds != 0 || side != place.X) item.LocalPosition = new Vector3(side, place.Y - rounds * Height, place.Z);
        }
    }
}
