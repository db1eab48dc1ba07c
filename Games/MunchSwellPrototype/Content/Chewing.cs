/*
 * Shows a shrinking copy of the latest bite at the eat point. Each late update looks for an
 * Eatable other than the last one among the children there, has Take swap the copy, then ages what
 * is in the mouth. The copy hangs at the same place but has no Eatable, so it is not taken for
 * food.
 */
namespace Quandrel.MunchSwellPrototype;

using System.Numerics;
using Quandrel.MunchSwell;
using Quandrel.Runtime;

/// <summary>What he has just snapped up sticks out between his teeth until it is chewed, or until the next bite comes.</summary>
internal sealed class Chewing : Component
{
    private const float Size = .40f, Seconds = 1.9f, Out = .10f, Rock = 16, BitesPerSecond = 3.2f;

    private SceneObject? mouthful, last;
    private float since;

    public required MunchSwellCharacter Eater { get; init; }

    protected override void OnLateUpdate()
    {
        foreach (var thing in Eater._eatPoint.Object.Children)
            if (thing != last && thing.Get<Eatable>() is { _renderer: { Mesh: { } mesh } look })
            {
                last = thing;
                Take(look, mesh);
                break;
            }

        if (mouthful == null) return;
        since += Clock.Delta;
        // Halfway, at .95 s, left is .5 and the scale √.5, about .71: it shrinks slowly at first
        // and fast at the end.
        float left = 1 - since / Seconds;
        if (left <= 0)
        {
            mouthful.Destroy();
            mouthful = null;
            return;
        }

        mouthful.Transform.LocalScale = new(MathF.Sqrt(left));
        mouthful.Transform.LocalAngles = new(0, 0, MathF.Sin(Clock.Time * MathF.Tau * BitesPerSecond) * Rock);
    }

    private void Take(MeshRenderer look, Mesh mesh)
    {
        if (mouthful != null) mouthful.Destroy();
        since = 0;
        // Every mesh comes to the same diagonal: one of 2 is scaled by .2 to .40. Shifting it by
        // its middle lets it rock about its centre.
        float size = Size / mesh.Size.Length();
        var middle = (mesh.Min + mesh.Max) / 2;
        mouthful = new("Mouthful", new Vector3(0, 0, Out))
        {
            new SceneObject("Bite", -middle * size, default, size) { new MeshRenderer { Mesh = mesh, SharedMaterial = look.SharedMaterial } },
        };
        Eater._eatPoint.Object.Add(mouthful);
    }
}
