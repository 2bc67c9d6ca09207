namespace Pellomar.Game.Home.Shop;

/// <summary>A slot whose offer is bought once, and then shrinks away.</summary>
public abstract class SlotLimite : Abs_Slot
{
    protected const float Bord = 18;

    protected SlotLimite(int ID, float largeur, float hauteur) : base(ID, largeur, hauteur) => Add(ParentSloty.De(largeur, hauteur));

    /// <summary>The item that it lies in, if any.</summary>
    protected ItemPromo? papa { get; set; }

    /// <summary>All that is seen of it.</summary>
    protected Element ParentSloty { get; } = new("contenu");

    /// <summary>After a purchase that failed, the page may change again.</summary>
    protected static void Renoncer(IssueDAchat issue)
    {
        DireLEchec(issue);
        HomeBoutiqueSprite.WaitFinAnim = false;
        HomeBoutiqueSprite.DoReinitPromos();
    }

    /// <summary>Shows the slot while its offer is on sale.</summary>
    /// <returns>Whether it is.</returns>
    protected bool Presenter(bool enVente, string prix, float sortie = 0.25f)
    {
        papa?.UpdatePapaSiPasOffres(HasPrix: !enVente || prix != "", disableLoader: !enVente);
        ParentSloty.KillTweens();
        ParentSloty.IsOutOfReach = !enVente;
        if (enVente)
        {
            ParentSloty.Active = true;
            ParentSloty.Scale = Vector2.One;
        }
        else
        {
            ParentSloty.ScaleTo(0, sortie, Ease.InBack).Then(() => ParentSloty.Active = false);
        }

        return enVente;
    }

    /// <summary>The thanks stay for a moment after the delivery; then the page closes the gap.</summary>
    protected IEnumerator<Wait> DegageLoffreDansXSec()
    {
        yield return Wait.Until(static () => !HomeBoutiqueSprite.WaitFinAnim);
        yield return Wait.For(2.5f);

        if (ID >= 1 && papa.IsAlive())
        {
            papa.ScaleTo(0, 0.45f, Ease.InBack);
            yield return Wait.For(0.5f);
        }

        HomeBoutiqueSprite.DoReinitPromos();
    }
}
