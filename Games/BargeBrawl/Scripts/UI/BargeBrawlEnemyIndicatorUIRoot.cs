namespace Quandrel.BargeBrawl;

using Quandrel.Shared.WaypointGuide;

/// <inheritdoc cref="BargeBrawlEnemyIndicatorUIHandle"/>
public sealed class BargeBrawlEnemyIndicatorUIRoot : WaypointGuideCompassUIRoot<BargeBrawlEnemyIndicatorUIHandle>;
