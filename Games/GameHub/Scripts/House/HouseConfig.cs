/*
 * Holds the level, price, look and building time of each room as editable data, and shows them to
 * other code through read-only interfaces. The nested provider names the key under which the asset
 * is found.
 */
namespace Quandrel.GameHub.House;

using Quandrel.AddressableResources;

/// <inheritdoc cref="IHouseConfig"/>
public sealed class HouseConfig : IHouseConfig
{
    public required List<RoomConfig> _rooms;

    public IReadOnlyList<IRoomConfig> Rooms => _rooms;

    /// <inheritdoc cref="IRoomConfig"/>
    public sealed class RoomConfig : IRoomConfig
    {
        /// <summary>Tells it from the others where they are listed.</summary>
        public string _inspectorName = "Room";

        public int _requiredLevel;
        public int _unlockCost;
        public int _styleIndex;
        /// <summary>
        /// In seconds; 300 becomes an UnlockDuration of five minutes.
        /// </summary>
        public float _unlockDurationSeconds = 300;

        public int RequiredPlayerLevel => _requiredLevel;
        public int UnlockCost => _unlockCost;
        public int StyleIndex => _styleIndex;
        public TimeSpan UnlockDuration => TimeSpan.FromSeconds(_unlockDurationSeconds);

        /// <summary>
        /// Level 3 and cost 500 give "Room (Level 3 | 500 SC)". The text is stored, so it goes
        /// stale until this is called again.
        /// </summary>
        public void UpdateInspectorName() => _inspectorName = $"Room (Level {_requiredLevel} | {_unlockCost} SC)";
    }

    /// <summary>Finds the house.</summary>
    public sealed class Provider : AddressableResourcesProvider<HouseConfig, IHouseConfig>
    {
        protected override IEnumerable<string> AddressableKeys => ["GameHub/HouseConfig"];
    }
}
