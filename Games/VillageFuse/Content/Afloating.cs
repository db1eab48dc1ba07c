/*
 * Bobs by .035 and leans by up to 2.2 degrees, out of step by x; it overwrites the local place, so
 * offsets belong on the parent.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Rocks with quiet water.</summary>
internal sealed class Afloating : Component
{
    private const float Height = .035f, Lean = 2.2f;

    protected override void OnUpdate()
    {
        float time = Clock.Time + Transform.Position.X;
        Transform.LocalPosition = new(0, MathF.Sin(time * 1.7f) * Height, 0);
        Transform.LocalAngles = new Vector3(MathF.Sin(time * 1.3f), 0, MathF.Cos(time * 1.1f)) * Lean;
    }
}
