namespace Quandrel.SplashChute.Configs;

using Quandrel.Runtime;

/// <summary>Several tracks in the same surroundings.</summary>
public interface ISlideWorldConfig
{
    /// <summary>In the order in which they are raced.</summary>
    IReadOnlyList<AssetReference<SlideTrackConfig>> Tracks { get; }

    Template<SlideWorld> SlideWorldTemplate { get; }
}
