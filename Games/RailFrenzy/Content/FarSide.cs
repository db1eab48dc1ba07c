namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where the rails lead towards us, those who wait stand across them, or the engine would arrive behind their backs.</summary>
internal sealed class FarSide : Component
{
    protected override void OnStarted()
    {
        if (Transform.LocalRotation.IsIdentity) return;
        foreach (var one in Object.Children) one.Transform.LocalPosition *= new Vector3(1, 1, -1);
    }
}
