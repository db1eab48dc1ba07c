/*
 * Pairs the number of claims with the time of the last one, which readers get as an option because
 * a new record has none.
 */
namespace Quandrel.Application.SaveState.DailyLoginRewards;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <summary>How often and when daily rewards were claimed.</summary>
public sealed class DailyLoginRewardsSaveState : IDailyLoginRewardsSaveState
{
    /// <summary>
    /// Local time, unlike the UTC end time of a chest, so the two must not be compared directly.
    /// </summary>
    public DateTime? LastClaimLocalTime;
    public int ClaimCount;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<DateTime> IDailyLoginRewardsSaveState.LastClaimLocalTime => LastClaimLocalTime.ToOption();
    int IDailyLoginRewardsSaveState.ClaimCount => ClaimCount;
}
