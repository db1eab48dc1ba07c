namespace Quandrel.TitanDash;

/// <summary>The moments of a fight that its clips tell the fighter who plays them.</summary>
public interface IFighterEvents
{
    void RightPunchImpact();

    void LeftPunchImpact();

    void KickImpact();

    /// <summary>The one who was kicked flies from here on.</summary>
    void KickImpactLaunch();

    void SetKickCamera();

    void SetFlyCamera();
}
