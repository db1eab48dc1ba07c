namespace Quandrel.TitanDash;

/// <summary>Hears what the flying titan meets.</summary>
public interface IBossCollisionCallbacks
{
    void OnWallCollision();

    void OnRewardRoadPieceFlyBy();
}
