namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How far somebody has given way to those who stand too near to him. He comes back when they are gone.</summary>
/// <param name="step">How fast he gives way.</param>
/// <param name="back">Which share of the way he comes back in a second.</param>
/// <param name="most">So far at most.</param>
internal struct Jostling(float step, float back, float most)
{
    public Vector3 Aside { get; private set; }

    /// <summary>To be called in every frame, with the sum of all that pushes him.</summary>
    public void GiveWay(Vector3 push)
    {
        Aside += (push * step - Aside * back) * Clock.Delta;
        if (Aside.Length() > most) Aside = Vector3.Normalize(Aside) * most;
    }

    /// <summary>The nearer the other one is, the more he pushes.</summary>
    /// <param name="room">From there on he doesn't.</param>
    public static Vector3 Push(Vector3 here, Vector3 other, float room)
    {
        var off = here - other;
        float near = off.Length();
        return near > 0 && near < room ? off / near * (room - near) : default;
    }
}
