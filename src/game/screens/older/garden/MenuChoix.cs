/*
 * Builds eight mushrooms at scale zero and grows or shrinks them when GestionStacks calls Open or
 * Close. A click on one reaches its ChampiChoix, which passes its index to GestionStacks.Choose,
 * and that closes the menu.
 */
using Pellomar.Game.Home;

namespace Pellomar.Game.Older;

/// <summary>The mushroom bed's menu: two rows of mushrooms, which pop up and away each after its own delay.</summary>
public sealed class MenuChoix : Component<Element>
{
    private const int perRow = 4;
    /// <summary>
    /// The columns are centred on the row: mushroom 5 is column 1 of the second row, at (1 - 1.5) *
    /// 340 = -170.
    /// </summary>
    private const float step = 340;

    private readonly Image FondMenu = Frames.Box(0, 0).FillParent();
    private readonly Element RangUp = new Element("row").At(Align.Top), RangMiddle = new Element("row").At(Align.Top);
    private readonly List<Element> TousLesChampis = [];

    public MenuChoix(GestionStacks mushroomBed)
    {
        FondMenu.Alpha = 0;
        for (var i = 0; i < 2 * perRow; i++)
        {
            // Pictures are numbered from 1 and indexes from 0; PotagerController adds the same 1
            // when it plants.
            var mushroom = new Image(CardFace.GetPicture(i + 1, isMushroom: true), $"mushroom {i}")
            {
                Size = new(220),
                KeepsShape = true,
                Scale = default,
            };
            mushroom.Add(new ChampiChoix(mushroomBed, i));
            (i < perRow ? RangUp : RangMiddle).Add(mushroom.CenteredOn(Align.Center, (i % perRow - (perRow - 1) / 2f) * step, 40));
            TousLesChampis.Add(mushroom);
        }

        new Element("menu") { IgnoresPointer = true }.FillParent().With(FondMenu, RangUp, RangMiddle).Add(this);
    }

    public static MenuChoix? instance => GestionStacks.instance?.MenudeChoix;

    /// <summary>
    /// For a height of 1300, a row is (1300 - 300) / 2.5 = 400, which puts the rows at -450 and
    /// -950.
    /// </summary>
    public void PlaceRows(float height) => (RangUp.Y, RangMiddle.Y) = GestionStacks.GetRows(height, parts: 2.5f);

    public void Open()
    {
        // Halt comes first, so that a closing still under way can't shrink the mushrooms again,
        // and the new tweens aren't killed.
        Halt(isOpen: true);
        FondMenu.FadeTo(1, 0.12f);
        foreach (var mushroom in TousLesChampis) mushroom.ScaleTo(1.25f, 0.12f, Ease.OutBack).After(VisualRandom.Between(0.13f, 0.26f));
    }

    public void Close()
    {
        Halt(isOpen: false);
        FondMenu.FadeTo(0, 0.2f).After(0.15f);
        foreach (var mushroom in TousLesChampis) mushroom.ScaleTo(0, 0.15f, Ease.InBack).After(VisualRandom.Between(0.03f, 0.16f));
    }

    private void Halt(bool isOpen)
    {
        // Clicks stop as soon as closing begins, while the mushrooms are still visible.
        Owner.IgnoresPointer = !isOpen;
        FondMenu.KillTweens();
        foreach (var mushroom in TousLesChampis) mushroom.KillTweens();
    }
}

/// <summary>A mushroom of the menu.</summary>
public sealed class ChampiChoix(GestionStacks mushroomBed, int index) : Component
{
    public int indexChampi => index;

    protected override void OnClick() => mushroomBed.Choose(indexChampi);
}
