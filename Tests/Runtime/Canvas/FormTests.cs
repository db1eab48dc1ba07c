/*
 * Drives text fields, dropdowns and sliders as a user would, through Input.Hands, and checks their
 * values and labels. The screen is added to the scene once the view has its size, and each test
 * adds its widget to it. Input takes effect in world.Step, whereas values set from code are
 * checked without one.
 */
namespace Quandrel.Tests.Runtime.Canvas;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class FormTests : IDisposable
{
    private readonly World world = new();
    private readonly SceneObject screen = new("Screen", Canvas.NewRect()) { new Canvas() };

    public FormTests()
    {
        GameView.Resize(1080, 1920);
        Scenes.Active.Add(screen);
    }

    public void Dispose() => world.Dispose();

    private void Click(SceneObject target)
    {
        // Press and release each get a step of their own, so that both are seen. The target must
        // already have its place, since its centre is read here.
        Input.Hands.Press(((RectTransform)target.Transform).ScreenRect.Centre);
        world.Step();
        Input.Hands.Release();
        world.Step();
    }

    [Fact]
    public void Typed_letters_go_to_the_field_and_not_to_the_game()
    {
        var place = Widgets.TextField(RectTransform.At(Anchor.Centre, 0, 0, 400, 90), "Amount");
        var field = place.Require<TextField>();
        screen.Add(place);
        world.Step();
        Assert.Equal("Amount", field.Label.Text);

        Click(place);
        foreach (char letter in "12x") Input.Hands.Type(letter);
        Input.Hands.Hold(Key.D);
        world.Step();
        Assert.Equal(Vector2.Zero, Input.KeyDirection);
        // The field holds "12x" by now, and this takes the x away. The held D has added no letter.
        Input.Hands.Hold(Key.Backspace);
        world.Step();
        Assert.Equal("12", field.Text);

        // Enter ends the typing. D has been held all along, so the game now gets its direction.
        Input.Hands.Hold(Key.Enter);
        world.Step();
        Assert.Equal(Vector2.UnitX, Input.KeyDirection);
        Assert.Equal("12", field.Label.Text);
    }

    [Fact]
    public void A_choice_from_the_open_list_is_told_once()
    {
        var place = Widgets.Dropdown(RectTransform.At(Anchor.Centre, 0, 0, 400, 110), "Pets", "Items", "Chests");
        var dropdown = place.Require<Dropdown>();
        var told = new List<int>();
        dropdown.Changed += told.Add;
        screen.Add(place);
        Click(place);
        Click(place.FindDeep("Items")!);
        Assert.Equal([1], told);
        Assert.Equal("Items", dropdown.Label.Text);
        Assert.False(dropdown.IsOpen);

        // The chosen index 1 no longer exists, so the value falls back to 0, and this is not told
        // as a choice.
        dropdown.SetOptions(["One"]);
        Assert.Equal((0, "One"), (dropdown.Value, dropdown.Label.Text));
        Assert.Equal([1], told);
    }

    [Fact]
    public void A_slider_follows_the_finger_and_refuses_what_is_no_number()
    {
        var place = Widgets.Slider(RectTransform.At(Anchor.Centre, 0, 0, 400, 66), 0.5f, Theme.Way);
        var slider = place.Require<SliderBar>();
        screen.Add(place);
        Input.Hands.Press(new(540, 960));
        world.Step();
        // The bar reaches from x = 340 to 740; a finger far beyond its end gives the full value
        // and no more.
        Input.Hands.Move(new(2000, 960));
        world.Step();
        Assert.Equal(1, slider.Value);
        slider.Value = float.NaN;
        Assert.Equal(0, slider.Value);
        slider.Max = 0;
        Assert.Equal(1, slider.Share);      // without any way it is full
    }

    [Fact]
    public void A_bar_shows_the_new_share_when_only_its_end_has_changed()
    {
        var fill = new Image { Fill = ImageFill.FromLeft };
        var bar = new SliderBar { Max = 100, Value = 50, Fill = fill };
        screen.Add(new SceneObject("Bar", RectTransform.Fill()) { bar, fill });
        bar.Max = 200;
        // The value is 50 already, yet the fill must go from 50 / 100 to 50 / 200. A setter that
        // only reacts to a new value would miss this unless the change of Max refreshes the fill.
        bar.Value = 50;
        Assert.Equal(0.25f, fill.FillAmount);
        bar.Min = 50;
        Assert.Equal(0, fill.FillAmount);
    }
}
