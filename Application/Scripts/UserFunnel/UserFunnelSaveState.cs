namespace Quandrel.Application.UserFunnel;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The step of the onboarding funnel that comes next.</summary>
public sealed class UserFunnelSaveState : IUserFunnelSaveState
{
    public int FunnelStep;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IUserFunnelSaveState.FunnelStep => FunnelStep;
}
