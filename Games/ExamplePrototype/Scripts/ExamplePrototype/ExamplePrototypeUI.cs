/*
 * Links the level's keys to the host and writes the level's text once, at its start. Leaving and
 * losing both report the level as not completed; they differ only in whether the game selection
 * follows.
 */
namespace Quandrel.ExamplePrototype;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Says which level this is, and lets the player end it.</summary>
public class ExamplePrototypeUI : Component
{
    public required Label _levelInfoText;

    public void ReturnToSelection() => PrototypeMainBehaviour.Instance.EndLevel(completed: false, returnToGameSelection: true);

    public void EndLevel(bool completed) => PrototypeMainBehaviour.Instance.EndLevel(completed, returnToGameSelection: false);

    protected override void OnStarted()
    {
        var level = PrototypeMainBehaviour.Instance;
        _levelInfoText.Text = $"Level: {level.Level}\nAttempts: {level.Attempts}";
    }
}
