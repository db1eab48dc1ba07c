namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A part that clips and other components may turn as well; what they do is kept.</summary>
internal struct Joint
{
    private Quaternion own, written;

    /// <summary>Nothing has been added to it: it need not be written.</summary>
    private bool isTurned;

    public Transform? Part;

    public void Turn(float up, float aside)
    {
        bool turns = up != 0 || aside != 0;
        if (!turns && !isTurned) return;
        if (!isTurned || Part!.LocalRotation != written) own = Part!.LocalRotation;
        isTurned = turns;
        Part.LocalRotation = Angles3.ToRotation(up, aside, 0) * own;
        written = Part.LocalRotation;
    }

    /// <summary>Straight at a place, however he lies.</summary>
    public void Face(Vector3 place, float share)
    {
        Turn(0, 0);
        if (share == 0) return;
        if (!isTurned) own = Part!.LocalRotation;
        isTurned = true;
        Part!.Rotation = Quaternion.Slerp(Part.Rotation, Angles3.Look(place - Part.Position), share);
        written = Part.LocalRotation;
    }
}
