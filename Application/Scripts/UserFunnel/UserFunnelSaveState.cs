namespace Quandrel.Application.UserFunnel;

/// <summary>The step of the onboarding funnel that comes next.</summary>
public sealed class UserFunnelSaveState : IUserFunnelSaveState
{
    public int FunnelStep;

    int IUserFunnelSaveState.FunnelStep => FunnelStep;
}
