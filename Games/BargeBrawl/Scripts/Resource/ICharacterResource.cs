namespace Quandrel.BargeBrawl;

using Quandrel.Application.Hats;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;

/// <summary>Somebody who swims, or sits on a raft and rows.</summary>
public interface ICharacterResource : IResource
{
    /// <summary>The player's own character, who never leaves the raft.</summary>
    bool IsMainCharacter { get; }

    /// <summary>Points at him while he waits to be rescued.</summary>
    IWaypointGuideTarget WaypointTarget { get; }

    void Setup(Option<IRaft> playerRaft, Option<Rect> levelArea);

    void JumpToIsland(IHomeIsland island);

    void SetAsMainCharacter();

    void StopRowingAnimation();

    /// <param name="angle">Degrees from world z to world x.</param>
    void StartRowingAtAngle(float angle);

    void AttachCurrentHat(IHatsController hatsController);

    void SetCharacterMaterial(Material material);
}
