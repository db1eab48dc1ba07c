namespace Quandrel.Runtime;

/// <summary>One choice out of a list that opens when it is clicked.</summary>
public sealed class Dropdown : Control, IPointerClickHandler
{
    private readonly List<string> options = [];
    private int value;
    private SceneObject? list;

    /// <summary>Raised with the number of the new choice.</summary>
    public event Action<int>? Changed;

    /// <summary>Shows the present choice.</summary>
    public required Label Label { get; init; }

    /// <summary>Builds the open list, with a layout in it. What <see cref="BuildRow"/> makes goes there.</summary>
    public required Func<SceneObject> BuildList { get; init; }

    /// <summary>Builds the row of one option, with a button on it.</summary>
    public required Func<string, SceneObject> BuildRow { get; init; }

    public IReadOnlyList<string> Options => options;

    public bool IsOpen => list != null;

    public int Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (this.value == value) return;
            this.value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Replaces the options and chooses the first, without telling anyone.</summary>
    public void SetOptions(IEnumerable<string> texts)
    {
        Close();
        options.Clear();
        options.AddRange(texts);
        value = 0;
        Show();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (IsOpen) Close();
        else if (CanInteract) Open();
    }

    protected override void OnEnabled() => Show();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    private void Open()
    {
        list = BuildList();
        var rows = list.GetInChildren<LayoutGroup>(includeInactive: true)!.Object;
        for (int i = 0; i < options.Count; i++)
        {
            int number = i;
            var row = BuildRow(options[i]);
            row.Require<Button>().Clicked += () =>
            {
                Close();
                Value = number;
            };
            rows.Add(row);
        }

        Object.Add(list);
    }

    private void Close()
    {
        if (list != null) list.Destroy();
        list = null;
    }

    private void Show() => Label.Text = options.Count > 0 ? options[value] : "";
}
