/*
 * Keeps a track's authored template and hands it out through ISlideTrackConfig.
 */
namespace Quandrel.SplashChute.Configs;

using Quandrel.Runtime;

/// <summary>An authored track.</summary>
public sealed class SlideTrackConfig : ISlideTrackConfig
{
    /// <summary>
    /// Holds a track, not a world.
    /// </summary>
    public required Template<SlideTrack> _slideWorld;

    public Template<SlideTrack> SlideTrackTemplate => _slideWorld;
}
