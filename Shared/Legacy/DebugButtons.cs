/*
 * Hands the menu's buttons on to the manager, its figure and the current visit. OnStarted fetches
 * the manager and hides the menu; while m is null, the buttons for gems, props, figures and pets
 * do nothing. Those for erasing progress and saves throw.
 */
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>What the buttons of the developers' menu do.</summary>
public sealed class DebugButtons : Component
{
    public SceneObject? debugMenu;
    public Manager? m;

    public void ToggleDebugMenu()
    {
        if (debugMenu != null) debugMenu.SetActive(!debugMenu.ActiveSelf);
    }

    public void Addgems(int amount)
    {
        if (m != null) m.AddGems(amount);
    }

    public void NextProp()
    {
        // After the last prop the index becomes -1, so pressing on also passes through wearing
        // none.
        if (m != null && m.characterVisuals != null) m.characterVisuals.SetNextProp();
    }

    public void NextCharacter()
    {
        // Wraps around: with three figures, 2 is followed by 0. The prop index is kept.
        if (m != null && m.characterVisuals != null) m.characterVisuals.SetNextCharacter();
    }

    /// <summary>One that is there for this visit only.</summary>
    public void AddPet()
    {
        if (m != null) m.AddPet(m.GetPetReward());
    }

    public void ButtonResetScene() => ArcadeVisit.Current.BeginAgain();

    public void ButtonBack() => LoadSceneByName("Start");

    public void LoadSceneByName(string name) => ArcadeVisit.Current.Open(name).Forget();

    public void ButtonResetProgress() => throw new NotSupportedException("Progress cannot be reset from here.");

    public void ButtonDeleteSaves() => throw new NotSupportedException("Saves cannot be deleted from here.");

    protected override void OnStarted()
    {
        m = Manager.instance;
        if (debugMenu != null) debugMenu.SetActive(false);
    }
}
