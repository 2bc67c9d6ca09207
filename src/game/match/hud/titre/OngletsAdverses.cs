using Pellomar.Game.Audio;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// The opponent's nectar and mushrooms, on a drawer in the opponent's colour. It stays behind the name until the match reveals it.
/// </summary>
public sealed class OngletsAdverses : Component
{
    private const float glisse = 0.75f, sorti = -RepositionnementCote.HauteurTitre + 14, rentre = 0;

    private bool montres;

    public required IReadOnlyList<Element> InfoJ2 { get; init; }
    public required PanneauEspion Espion { get; init; }

    public static OngletsAdverses Creer()
    {
        Element[] infos = [OngletNectar.Creer(), OngletChampi.Creer(GestionSpells.Slot4!), OngletChampi.Creer(GestionSpells.Slot3!)];
        var tiroir = new Image(HudDeMatch.Plaque(moi: false), "onglets")
        {
            Fill = Fill.Sliced,
            Anchors = Align.TopRight,
            Pivot = Align.TopRight,
            Size = new(288, 92),
            Position = new(-10, rentre),
            TakesInput = false,
        };
        ReadOnlySpan<float> places = [68, -40, -104];
        for (var i = 0; i < infos.Length; i++)
        {
            infos[i].Position = new(places[i], -6);
            infos[i].Look.Alpha = 0;
            infos[i].IsOutOfReach = true;
            tiroir.Add(infos[i]);
        }

        var espion = new PanneauEspion().FillParent();
        tiroir.Add(espion);
        return tiroir.With(new OngletsAdverses { InfoJ2 = infos, Espion = espion });
    }

    /// <summary>After the match nothing is a secret.</summary>
    public void ToutMontrer() => ShowInfoJoueur2();

    protected override void OnUpdate()
    {
        if (montres == PartieController.etatencart) return;

        montres = PartieController.etatencart;
        if (montres) ShowEncartChampis();
        else HideEncarts();
    }

    /// <summary>Beginners learn nothing of the opponent, those who come after them are told what they see.</summary>
    private void ShowEncartChampis()
    {
        if (!PartieController.Stop) SoundManager.CallSound(_IDSon.RedispoChampi, 0.65f);
        switch (Quillvexs_Client.type_de_partie, ParamsPartie.Arene)
        {
            case (TypeDePartie.tutoriel, _) or (TypeDePartie.normal, <= 2): break;
            case (TypeDePartie.normal, <= 5):
                Sortir();
                Espion.Montrer(ShowInfoJoueur2);
                break;
            default: ShowInfoJoueur2(); break;
        }
    }

    private void ShowInfoJoueur2()
    {
        Sortir();
        for (var i = 0; i < InfoJ2.Count; i++) InfoJ2[i].FadeAllTo(1, 0.33f).After(0.3f * (i + 1));
    }

    /// <summary>Slides the drawer out, once it has something to show.</summary>
    private void Sortir()
    {
        // A low sky has little room to spare.
        Owner.Scale = new(AspectUtility.GameRatio > 0.65f ? 0.8f : 1);
        Owner.MoveYTo(sorti, glisse, Ease.OutBack).After(0.5f);
    }

    private void HideEncarts()
    {
        Owner.KillTweens();
        Owner.Y = rentre;
        foreach (var info in InfoJ2) info.Look.Alpha = 0;
    }
}
