namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A part that clips and other components may turn as well; what they do is kept.</summary>
internal struct Joint
{
    private Quaternion own, written;

    public Transform? Part;

    public void Turn(float up, float aside)
    {
        if (Part!.LocalRotation != written) own = Part.LocalRotation;
        Part.LocalRotation = Angles3.ToRotation(up, aside, 0) * own;
        written = Part.LocalRotation;
    }

    /// <summary>Straight at a place, however he lies.</summary>
    public void Face(Vector3 place, float share)
    {
        Turn(0, 0);
        if (share == 0) return;
        Part!.Rotation = Quaternion.Slerp(Part.Rotation, Angles3.Look(place - Part.Position), share);
        written = Part.LocalRotation;
    }
}
