using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>
/// One of the five pages. Its constructor fills <see cref="Contenu"/>; the page itself always runs, the content only near the screen.
/// <see cref="OnActive"/> and <see cref="OnDesactive"/> come twice for each change, and also for a page that is only peeked at.
/// </summary>
public abstract class AbsPageHomeSprite : Component
{
    public const int Boutique = 0, Deck = 1, Combat = 2, Clan = 3, Ile = 4, Nombre = 5;

    protected AbsPageHomeSprite(int numero)
    {
        var enTete = numero switch { Boutique or Deck => Theme.HauteurEnTeteReduit, Combat => Theme.HauteurEnTete, _ => 0 };
        var haut = enTete + AspectUtility.SafeZoneTop * Theme.Unite;
        var bas = Theme.HauteurBarre + AspectUtility.SafeZoneBottom * Theme.Unite;
        Contenu = new("contenu") { Size = MenuViewSprite.Taille, Active = false };
        Contenu.Add(Zone = new Element("zone").FillParent(bottom: bas, top: haut));
    }

    /// <summary>As large as the screen, over the page's ground.</summary>
    public Element Contenu { get; }

    /// <summary>The part of <see cref="Contenu"/> between header and bar.</summary>
    public Element Zone { get; }

    /// <summary>Shows what the models hold now.</summary>
    /// <param name="changed">It has just become the current page, or the home is being prepared.</param>
    public abstract void UpdatePage(bool changed);

    /// <summary>The page stops being the current one.</summary>
    public virtual void OnPageQuit() { }

    public virtual void OnResolutionChanged() { }

    /// <summary>The home has started: once, for all five pages.</summary>
    public virtual void OnVueStarted() { }

    public virtual void OnActive() { }

    public virtual void OnDesactive() { }
}

/// <summary>What the shell asks of the shop page beside what it asks of all.</summary>
public interface IPageBoutique
{
    /// <summary>The page is about to be shown, and is to open on its flowers.</summary>
    void FonceAuxFleurs();

    /// <summary>The page is about to be shown, and is to open on its gems.</summary>
    void FonceAuxGemmes();
}

/// <summary>What the shell asks of the deck page beside what it asks of all.</summary>
public interface IPageDeck
{
    void StopScroll();

    void StartScroll();

    void ForceUpdateCartes();

    void ForceUpdateCarte(int idCarte, bool isChampi);

    /// <summary>The dots of new cards.</summary>
    void UpdateNotifs();

    /// <summary>The page is about to be shown, and is to pick the deck's first card that can grow.</summary>
    void ChoisirUneCarteAAmeliorer();
}

/// <summary>What the shell asks of the battle page beside what it asks of all.</summary>
public interface IPageCombat
{
    /// <summary>Where the guiding finger points.</summary>
    Element BoutonPlay { get; }

    /// <summary>Delivers a purchase that waited for the home.</summary>
    void DoValidePaiementWaiting();
}

/// <summary>What the shell asks of the clan page beside what it asks of all.</summary>
public interface IPageClan
{
    void LancerRechercheSiPasDeClan();
}
