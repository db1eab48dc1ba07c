/*
 * Fills one row of the friend list from a SocialPlayerUIData and gives the list its button and
 * highlight area. Setup is meant for one call per row, since it ties the disposal of the sprites
 * to the row's destruction.
 */
namespace Quandrel.GameHub.Social;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One friend in the list.</summary>
public sealed class SocialPlayerListUIItemBehaviour : Component
{
    public required Label _nameText, _levelText;
    public required Image _avatar, _flag;
    public required SceneObject _newGamesPromt;
    public required Button _button;
    public required RectTransform _highlightArea;

    public Button Button => _button;
    public RectTransform HighlightArea => _highlightArea;

    public void Setup(SocialPlayerUIData data)
    {
        _nameText.Text = data.Name;
        _levelText.Text = "Lv. " + data.Level.ToInvariantString();
        _newGamesPromt.SetActive(data.NewGames);
        DestroyToken.Register(data.AvatarSprite.Dispose);
        DestroyToken.Register(data.FlagSprite.Dispose);
        // An empty Asset runs the loop zero times and leaves the image as it was.
        foreach (var sprite in data.AvatarSprite.Asset) _avatar.Sprite = sprite;
        foreach (var sprite in data.FlagSprite.Asset) _flag.Sprite = sprite;
    }
}
