namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>One finger in this frame: where it is, how far it came, and whether it is down.</summary>
public readonly record struct Finger(int Id, Vector2 Position, Vector2 Delta, bool IsHeld, bool IsPressed, bool IsReleased);
