namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Shared.Camera;
using Quandrel.Utils;

/// <summary>Launches rafts and lets somebody steer them. Without a raft engine in the scene there are none.</summary>
public interface IRaftController
{
    /// <summary>Once for each scene, before its first raft.</summary>
    void SetupAfterSceneLoad();

    Option<IRaft> CreateRaft(IRaftNavigator navigator, Vector2 startPosition);

    /// <summary>Until the handle is disposed of.</summary>
    Option<IPushedCameraHandle> FollowRaftWithCamera(IRaft raft);
}
