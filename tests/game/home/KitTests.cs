/*
 * Tries the building blocks of the interface on a live battle page: recycled list, card face,
 * button, countdown and a resting sheet. Poser adds an element to the page and lets one frame pass
 * before the test uses it. Time moves in two ways, by Stage.Advance for frames and by Attendre for
 * the clock that countdowns read.
 */
using Pellomar.Game.Home;

namespace Pellomar.Tests.Game.Home;

public sealed class KitTests : AlAccueil
{
    public KitTests() => Entrer();

    [Fact]
    public void A_long_list_keeps_a_handful_of_rows_and_each_click_knows_its_item()
    {
        var (faites, choisi) = (0, -1);
        // The second function runs again whenever a row is given another item. It therefore
        // assigns OnClick instead of adding to it, or a reused row would also answer for its
        // former item.
        var liste = new ListeRecyclee<Bouton>(Ligne, (ligne, numero) =>
        {
            ligne.Texte = $"item {numero}";
            ligne.Clic.OnClick = () => choisi = numero;
        });
        Poser(liste.De(800, 600)).Montrer(5000);

        Stage.TurnWheel(liste, 100).Click("item 102");
        // Six rows were built for 5000 items, and the one showing item 102 reports 102.
        Assert.Equal((102, 6), (choisi, faites));

        // Pulled by one of its rows, it clicks none.
        Stage.Drag(liste.Centre, liste.Centre + new Vector2(0, 40), 30).Advance(1);
        Assert.Equal((102, AbsPageHomeSprite.Combat), (choisi, MenuViewSprite.PageActu));

        liste.Montrer(2);
        Assert.Equal(["item 0", "item 1"], Stage.Advance(0.1f).ReadTexts().Where(texte => texte.StartsWith("item", StringComparison.Ordinal)));
        liste.Montrer(0, "Nobody");
        Assert.Contains("Nobody", Stage.Advance(0.1f).ReadTexts());

        Bouton Ligne()
        {
            faites++;
            return new("", Teinte.Bleu);
        }
    }

    [Theory]
    [InlineData(ChampiNom.rage, "ui/carte-champi")]
    [InlineData(ChampiNom.Zeus, "ui/carte-champi-1")]
    [InlineData(ChampiNom.Toxique, "ui/carte-champi-3")]
    public void A_mushroom_lies_on_the_ground_of_its_kind(int champi, string fond) =>
        Assert.Contains(Poser(new FaceDeCarte().Montrer(champi, isChampi: true)).AllBelow<Image>(), image => image.Source == fond);

    /// <summary>
    /// The pointer rests on the button after the click, so the hand can be checked even where the
    /// click did nothing.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_button_that_can_be_used_shows_the_hand_and_acts(bool disponible)
    {
        var clics = 0;
        Stage.Click(Poser(new Bouton("Go", Teinte.Vert, () => clics++) { Disponible = disponible }));

        Assert.Equal((disponible, disponible ? 1 : 0), (Input.IsOverClickable, clics));
    }

    [Fact]
    public void A_countdown_started_again_ends_once()
    {
        var fins = 0;
        var temps = Poser(Typo.Blanc());
        // The second call replaces the first. After 45 seconds the first deadline, 30, has passed
        // without effect and 45 of the 90 remain.
        temps.Decompter(Maintenant + 30, fin: () => fins++).Decompter(Maintenant + 90, fin: () => fins++);
        Attendre(45);
        Assert.Contains("45s", Stage.Advance(0.1f).ReadTexts());

        Attendre(100);
        Assert.Contains("0s", Stage.Advance(1).ReadTexts());
        Assert.Equal(1, fins);
    }

    [Fact]
    public void A_resting_sheet_allocates_nothing()
    {
        // The pointer is moved and two seconds go by before measuring, so that what opening the
        // sheet allocates is not counted.
        Ouvrir(GestionFicheSettings.AfficherFicheSettings).MovePointer(500, 900).Advance(2);
        var avant = GC.GetAllocatedBytesForCurrentThread();
        Stage.Advance(1);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - avant);
    }

    private T Poser<T>(T element) where T : Element
    {
        MenuViewSprite.Instance!.PageCombat.Contenu.Add(element);
        Stage.Step();
        return element;
    }
}
