namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>One shot in the air. A plain value: there may be thousands.</summary>
/// <param name="EndOfLife">The game time at which it is gone, whatever it has met.</param>
public record struct Projectile(Vector3 Position, int Damage, Rgba Colour, float EndOfLife, IProjectileHitCallbacks? Callbacks);
