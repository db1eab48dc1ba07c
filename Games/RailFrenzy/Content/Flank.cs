namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A train turns one side to us, now this one, now that.</summary>
internal static class Flank
{
    /// <summary>Which side of it looks away from us: 1 = its right.</summary>
    public static float Far(Transform train) => MathF.CopySign(1, Vector3.Dot(train.Right, Stage.Current.Camera.Forward));
}
