/*
 * Builds a menu of eight mushrooms in two rows of four, and shows or hides it with tweens. Each
 * mushroom carries a ChampiChoix that hands its index to GestionStacks.Choisir when clicked. The
 * menu starts transparent, scaled to nothing and out of reach. Ouvrir and Fermer both go through
 * Arreter, which sets whether it can be touched and stops running tweens, before they start their
 * own.
 */
using Pellomar.Game.Home;

namespace Pellomar.Game.Ancien;

/// <summary>Two rows of mushrooms over the bed, which pop up and away each in its own time.</summary>
public sealed class MenuChoix : Component<Element>
{
    private const int parRang = 4;
    private const float pas = 340;

    private readonly Image FondMenu = Cadres.Carton(0, 0).FillParent();
    private readonly Element RangUp = new Element("rang").A(Align.Top), RangMiddle = new Element("rang").A(Align.Top);
    private readonly List<Element> TousLesChampis = [];

    public MenuChoix(GestionStacks potager)
    {
        FondMenu.Alpha = 0;
        for (var i = 0; i < 2 * parRang; i++)
        {
            var champi = new Image(FaceDeCarte.Image(i + 1, isChampi: true), $"champi {i}")
            {
                Size = new(220),
                KeepsShape = true,
                Scale = default,
            };
            // The index stays zero-based here, while the picture is numbered from 1. Around the
            // row's centre, columns 0 to 3 land at -510, -170, 170 and 510.
            champi.Add(new ChampiChoix(potager, i));
            (i < parRang ? RangUp : RangMiddle).Add(champi.CentreSur(Align.Center, (i % parRang - (parRang - 1) / 2f) * pas, 40));
            TousLesChampis.Add(champi);
        }

        new Element("menu") { IsOutOfReach = true }.FillParent().Avec(FondMenu, RangUp, RangMiddle).Add(this);
    }

    public static MenuChoix? instance => GestionStacks.instance?.MenudeChoix;

    public void Placer(float hauteur) => (RangUp.Y, RangMiddle.Y) = GestionStacks.Rangs(hauteur, parts: 2.5f);

    public void Ouvrir()
    {
        Arreter(ouvert: true);
        FondMenu.FadeTo(1, 0.12f);
        foreach (var champi in TousLesChampis) champi.ScaleTo(1.25f, 0.12f, Ease.OutBack).After(VisualRandom.Between(0.13f, 0.26f));
    }

    public void Fermer()
    {
        Arreter(ouvert: false);
        FondMenu.FadeTo(0, 0.2f).After(0.15f);
        foreach (var champi in TousLesChampis) champi.ScaleTo(0, 0.15f, Ease.InBack).After(VisualRandom.Between(0.03f, 0.16f));
    }

    private void Arreter(bool ouvert)
    {
        // Input changes at once, not when the tweens end, so a mushroom that is still shrinking
        // can no longer be picked.
        Owner.IsOutOfReach = !ouvert;
        FondMenu.KillTweens();
        foreach (var champi in TousLesChampis) champi.KillTweens();
    }
}

/// <summary>A mushroom of the menu.</summary>
public sealed class ChampiChoix(GestionStacks potager, int index) : Component
{
    public int indexChampi => index;

    protected override void OnClick() => potager.Choisir(indexChampi);
}
