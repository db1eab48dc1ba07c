namespace Quandrel.TimberFell.WoodLogs;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Something that can be carried on a stack.</summary>
public interface IWoodLogCollectionStackItem
{
    void JumpIntoStack(Transform stackRoot, Vector3 offset);

    /// <summary>For a stack that is put back as it was.</summary>
    void MoveIntoStackImmediately(Transform stackRoot, Vector3 offset);

    void JumpOutOfStackAndDestroy(Vector3 itemTargetPosition);
}
