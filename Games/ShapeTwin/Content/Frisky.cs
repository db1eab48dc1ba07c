namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Now and then one of the toys on top hops up, to be seen: the heap is never still while somebody looks for the next three.</summary>
internal sealed class Frisky : Component
{
    private const float Pause = .7f, Seconds = .6f, Height = 1.1f;

    /// <summary>So far apart in the heap are those who hop one after the other, and so many are asked whether they are seen.</summary>
    private const int Stride = 17, Tries = 12;

    /// <summary>Beyond it somebody would hop before the face of whoever sits in the tub.</summary>
    private const float Far = .9f;

    private Item? hopper;
    private float time;
    private int number;

    protected override void OnLateUpdate()
    {
        time += Clock.Delta;
        if (hopper == null || !hopper._collider.Enabled) hopper = null;       // the player has it
        else if (time < Seconds)
        {
            float share = time / Seconds;
            hopper.Model.Transform.Position = hopper.Transform.Position + 4 * share * (1 - share) * Height * Vector3.UnitY;
            return;
        }
        else (hopper.Model.Transform.LocalPosition, hopper) = (default, null);

        if (time < Seconds + Pause) return;
        (time, hopper) = (0, FindSeen());
    }

    private Item? FindSeen()
    {
        var toys = Scenes.FindAll<Item>();
        for (int i = 0; i < Tries && toys.Count > 0; i++)
        {
            var toy = toys[(number += Stride) % toys.Count];
            var seen = Stage.Current.ScreenPoint(toy.Transform.Position);
            if (toy._collider.Enabled && toy.Transform.Position.Z < Far && ShapeTwinEngine.ItemAt(new(seen.X, seen.Y)) == toy) return toy;
        }

        return null;
    }
}
