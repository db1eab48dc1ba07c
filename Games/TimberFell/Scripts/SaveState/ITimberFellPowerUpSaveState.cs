namespace Quandrel.TimberFell.SaveState;

using System.Numerics;
using Quandrel.Utils;

/// <summary>A power-up that lies on the ground.</summary>
public interface ITimberFellPowerUpSaveState
{
    ShortGuid Guid { get; }

    Vector3 Position { get; }

    int TypeIndex { get; }
}
