namespace Quandrel.Application.UserFunnel;

/// <summary>The step of the onboarding funnel that comes next.</summary>
public interface IUserFunnelSaveState
{
    int FunnelStep { get; }
}
