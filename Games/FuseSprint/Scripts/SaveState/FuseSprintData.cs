namespace Quandrel.FuseSprint.SaveState;

using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>What the game remembers of its player.</summary>
public sealed class FuseSprintData
{
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    public Attributes BaseAttributes { get; set => field = value ?? new(); } = new();

    /// <summary>The level to play next; the first is 0.</summary>
    public int LevelIndex { get; set; }

    /// <summary>The game's own coins.</summary>
    public int IngameCurrency { get; set; }

    public int StartedRuns { get; set; }

    /// <summary>How often the present level was begun.</summary>
    public int CurrentLevelAttempts { get; set; }

    public int CompletedRuns { get; set; }

    /// <summary>The names of all flags that are set.</summary>
    public List<string> Vars { get; set => field = value ?? []; } = [];

    /// <summary>Written for those who read the save without the game.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)] public bool IsFirstStart => StartedRuns == 0;

    /// <inheritdoc cref="IsFirstStart"/>
    [JsonIgnore(Condition = JsonIgnoreCondition.Never)] public bool IsFirstRun => CompletedRuns == 0;

    public bool this[string flag]
    {
        get => Vars.Contains(flag);
        set
        {
            if (!value) Vars.Remove(flag);
            else if (!Vars.Contains(flag)) Vars.Add(flag);
        }
    }

    public override string ToString() => string.Format(
        CultureInfo.InvariantCulture, "Damage: {0}, Fire Rate: {1}, Level: {2}", BaseAttributes.DamageLevel,
        BaseAttributes.FireRateLevel, LevelIndex);
}
