namespace Quandrel.BargeBrawl;

using Quandrel.Shared.WaypointGuide;

/// <inheritdoc cref="BargeBrawlHomeIndicatorUIHandle"/>
public sealed class BargeBrawlHomeIndicatorUIRoot : WaypointGuideCompassUIRoot<BargeBrawlHomeIndicatorUIHandle>;
