namespace Pellomar.Game.Home;

// How every sheet comes and goes.
public abstract partial class Abs_Fiche
{
    private const float attente = 0.125f, trajet = 0.225f, miChemin = 0.1375f;
    private static readonly Ease entree = Ease.OutBackBy(1.25f), sortie = Ease.InBackBy(1.25f);

    /// <param name="parentFiche">What slides.</param>
    protected Abs_Fiche(Element parentFiche)
    {
        this.parentFiche = parentFiche;
        parentFiche.Active = false;
        new Element(GetType().Name) { parentFiche, new SortGroup() }.FillParent().Add(this);
    }

    public Element parentFiche { get; }

    public bool opened { get; private set; }

    /// <summary>The sheet has slid away for a side trip: not <see cref="opened"/>, but still counted.</summary>
    public bool DeCote { get; private set; }

    /// <summary>What a click beside the sheet does; null for nothing.</summary>
    protected virtual Action? ActionDuBloqueur => Quitter;

    /// <summary>Seconds from its opening to its slide.</summary>
    protected virtual float AvantDEntrer => attente;

    /// <summary>Fills the sheet and slides it in, over those that are open. Nothing while it is shown.</summary>
    /// <param name="parLaGauche">For a sheet that comes back from a side trip.</param>
    public void AfficherFiche(bool parLaGauche = false)
    {
        if (opened) return;

        var comptee = DeCote && NbPopUps > 0;
        Entrer(parLaGauche, AvantDEntrer);
        if (!comptee) OpenPopUp();
        Remplir();
    }

    /// <summary>Slides it out. Nothing unless it is shown.</summary>
    /// <param name="desactiveRaycast">False when a pot opens next, which takes the gate itself.</param>
    public void Fermer(bool parLaGauche = false, bool desactiveRaycast = true)
    {
        if (!opened) return;

        Sortir(parLaGauche);
        After(miChemin, () =>
        {
            AMiChemin();
            ClosePopUp(desactiveRaycast);
        });
        After(2 * miChemin, Cacher);
        Depart();
    }

    /// <summary>Slides away to the left without closing, for a sheet or a card that is shown in its place.</summary>
    public void Ecarter()
    {
        if (!opened) return;

        DeCote = true;
        Sortir(parLaGauche: true);
        After(2 * miChemin, Cacher);
    }

    /// <summary>Comes back from <see cref="Ecarter"/> as it was left.</summary>
    public void Revenir(float delai = 0)
    {
        if (DeCote) Entrer(parLaGauche: true, delai);
    }

    /// <summary>Closes, and does something once it has gone: most often, opens another sheet.</summary>
    public void FermerPuis(Action suite, bool parLaGauche = false)
    {
        if (!opened) return;

        OnClose.Add(suite);
        Fermer(parLaGauche);
    }

    /// <summary>What the red cross and a click beside the sheet do.</summary>
    protected virtual void Quitter() => Fermer();

    /// <summary>At every opening: writes what the models hold now.</summary>
    protected virtual void Remplir() { }

    /// <summary>The sheet has slid in.</summary>
    protected virtual void Arrivee() { }

    /// <summary>The sheet begins to leave.</summary>
    protected virtual void Depart() { }

    /// <summary>Just before it stops counting as open, and <see cref="OnClose"/> runs.</summary>
    protected virtual void AMiChemin() { }

    /// <summary>The sheet is out of sight.</summary>
    protected virtual void Disparition() { }

    private static float HorsDeVue(bool aGauche) => (aGauche ? -1 : 1) * MenuViewSprite.Taille.X;

    private void Entrer(bool parLaGauche, float delai)
    {
        opened = true;
        DeCote = false;
        parentFiche.KillTweens();
        Cancel(Cacher);
        Owner.SiblingIndex = int.MaxValue;
        parentFiche.Active = true;
        parentFiche.IsOutOfReach = false;
        parentFiche.X = HorsDeVue(parLaGauche);
        parentFiche.MoveXTo(0, trajet, entree).After(delai).Then(Arrivee);
        PopUpManager.SetBloqueurAction(ActionDuBloqueur);
    }

    private void Sortir(bool parLaGauche)
    {
        opened = false;
        PopUpManager.EraseActionBloqueur();

        // On its way out it takes no second click.
        parentFiche.IsOutOfReach = true;
        parentFiche.KillTweens();
        parentFiche.MoveXTo(HorsDeVue(parLaGauche), trajet, sortie);
    }

    private void Cacher()
    {
        parentFiche.Active = false;
        if (!DeCote) Disparition();
    }
}
