namespace Quandrel.BargeBrawl;

using Quandrel.Shared.WaypointGuide;

/// <inheritdoc cref="BargeBrawlRescueIndicatorUIHandle"/>
public sealed class BargeBrawlRescueIndicatorUIRoot : WaypointGuideCompassUIRoot<BargeBrawlRescueIndicatorUIHandle>;
