/*
 * Keeps one side's queen at her edge of the map and changes her picture as static match events
 * arrive. Creer builds the scene object, OnCreate subscribes, and OnDestroy must take off the same
 * handlers, since static events would otherwise go on calling a destroyed queen. An announcement
 * shows an emote for 2.4 seconds, then SeCalmer brings back the resting picture; a decided match
 * cancels that return. Partir only tweens retrait, which OnUpdate turns into a position.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// A side's queen on her cloud, at the edge where her towers come from. She cheers them, mourns them, and leaves for the last.
/// </summary>
public sealed class ReineAuBord(bool moi) : Component
{
    private const float taille = 1.55f, humeur = 2.4f;

    private readonly Sprite reine = new(Repos(moi)) { Size = new(taille), Order = Plans.Sol + 4 };
    private float retrait;

    /// <summary>Where she floats, in the world.</summary>
    public static Vector2 Place(bool moi) => new((moi ? -1 : 1) * (M3Camera.GetMapWidth / 200 - 1), moi ? -0.35f : 7.05f);

    public static SceneObject Creer(bool moi)
    {
        var guide = new ReineAuBord(moi);
        var nuage = new Sprite("duel/nuage") { Size = new(1.9f, 0.8f), Y = -0.68f, Order = Plans.Sol + 5 };
        var flotte = new Bercement { Periode = 3, Depart = moi ? 0 : 0.4f, Trajet = new(0, 0.08f) };
        // Bercement sits in the inner object, the queen's own component in the outer one, whose
        // position OnUpdate overwrites every frame.
        return new("guide") { new SceneObject("nuage") { guide.reine, nuage, flotte }, guide };
    }

    protected override void OnCreate()
    {
        MyrtilleBordure.Annonce += Annoncer;
        MyrtilleBordure.Partie += Partir;
        EvenementsDePartie.Finie += Conclure;
    }

    protected override void OnDestroy()
    {
        MyrtilleBordure.Annonce -= Annoncer;
        MyrtilleBordure.Partie -= Partir;
        EvenementsDePartie.Finie -= Conclure;
    }

    protected override void OnUpdate() => Owner.Position = Place(moi) + new Vector2(moi ? -retrait : retrait, 0);

    private static string Repos(bool moi) => moi ? "duel/reine-bleue-joie" : "duel/reine-rouge-joie";

    private void Annoncer(bool top, int quoi)
    {
        // The side with moi true answers to top false, the other to top true.
        if (top == moi) return;

        Montrer(Emotes.Dessin(quoi == MyrtilleBordure.TourArrive ? Emotes.Pompom : Emotes.Pleure, moi));
        reine.Sursauter(1.3f, duree: 0.18f);
        // Without this, the timer of an earlier announcement would cut the new emote short.
        Cancel(SeCalmer);
        After(humeur, SeCalmer);
    }

    /// <summary>Whoever has lost, if only by the clock, does not go on laughing.</summary>
    private void Conclure(int resultat)
    {
        if (resultat == 0) return;

        Cancel(SeCalmer);
        // The comparison with zero binds first: with resultat -1 and moi false, false == false
        // makes this queen the winner.
        var gagne = moi == resultat > 0;
        Montrer(Emotes.Dessin(gagne ? Emotes.Pompom : Emotes.Pleure, moi));
    }

    private void SeCalmer() => Montrer(Repos(moi));

    private void Montrer(string dessin)
    {
        reine.Source = dessin;
        reine.Size = new(taille);
    }

    private void Partir(bool laquelle)
    {
        if (laquelle == moi) Tween.Number(retrait, 5, 1.5f, valeur => retrait = valeur, Ease.InQuad, owner: this);
    }
}
