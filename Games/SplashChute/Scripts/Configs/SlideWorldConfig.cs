/*
 * Keeps a world's authored tracks, template and icon, and hands the first two out through
 * ISlideWorldConfig.
 */
namespace Quandrel.SplashChute.Configs;

using Quandrel.Runtime;

/// <summary>An authored world.</summary>
public sealed class SlideWorldConfig : ISlideWorldConfig
{
    public required List<AssetReference<SlideTrackConfig>> _tracks;
    public required Template<SlideWorld> _slideWorld;
    /// <summary>
    /// Not in the interface, so only code that knows this class reaches it.
    /// </summary>
    public required Sprite _worldIcon;

    public IReadOnlyList<AssetReference<SlideTrackConfig>> Tracks => _tracks;
    public Template<SlideWorld> SlideWorldTemplate => _slideWorld;
}
