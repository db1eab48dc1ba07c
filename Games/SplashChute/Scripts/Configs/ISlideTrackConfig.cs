/*
 * Gives the template of a track, which SlideTrackConfig takes from its authored field.
 */
namespace Quandrel.SplashChute.Configs;

using Quandrel.Runtime;

/// <summary>One track.</summary>
public interface ISlideTrackConfig
{
    Template<SlideTrack> SlideTrackTemplate { get; }
}
