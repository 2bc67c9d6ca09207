using Pellomar.Game.Fight;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;
using Pellomar.Game.Units;
using Pellomar.Game.Util;
using SkiaSharp;

namespace Pellomar.Game.Looks;

/// <summary>The pictures, effects and motions of everything on the field. Without it a match takes the same course, unseen.</summary>
public sealed class ViewFactory : IViewFactory
{
    private static readonly HashSet<IReadOnlyDictionary<string, Clip>> animated = [];
    private static bool areTowersAnimated;

    /// <summary>False in headless matches: no visuals are built. Set it before the match scene is.</summary>
    public static bool IsEnabled { get => Views.Factory is not null; set => Views.Factory = value ? new ViewFactory() : null; }

    public void AddBattlefieldView(SceneObject scene) => Scenery.AddTo(scene);

    public void AddFruitView(SceneObject thing, FruitKind kind)
    {
        var appearance = Appearance.Of(kind.Num);
        Animate(kind, appearance);
        thing.Add(new FruitView($"fruits/{kind.Num:00}", appearance));
    }

    public void AddTowerView(SceneObject thing, bool isleft, int num)
    {
        if (!areTowersAnimated) TowerView.Animate(thing.Get<Animator>()!.Clips);
        areTowersAnimated = true;
        thing.Add(new TowerView(num, isleft));
    }

    public void AddShotView(SceneObject shot, string name) => ShotView.AddTo(shot, name);

    public void AddHazardView(SceneObject hazard, string name) => HazardView.AddTo(hazard, name);

    public void ShowStain(Vector2 place, SKColor color, Floor floor, float size)
    {
        var ground = MapController.getParent(floor);
        Effects.Splash.Play(ground, place + new Vector2(0, 0.4f), size * 1.2f, color);
        Taches_effect.Put(ground, place, color, size);
    }

    // The puff stands on its place, as a fighter does.
    public void ShowPuff(Vector2 place, float size) =>
        Effects.Puff.Play(MapController.stParentTousLesFruits, place + new Vector2(0, 0.65f * size), size);

    public void ShowNectarDrop(Vector2 place, int nectar, float size)
    {
        var drop = new UneGoutteNectar(nectar, size);
        MapController.stParentTousLesFruits.Add(drop);
        drop.WorldPosition = place;
    }

    public void ShowShockwave(Vector2 place, float size, bool sky, bool isleft)
    {
        (sky ? Effects.SkyShockwave : Effects.Shockwave).Play(MapController.stParentTousLesFruits, place, size * 2, isMirrored: !isleft);
        // Smoke, to hide that one fighter disappears and another takes its place.
        Effects.Puff.Play(MapController.stParentTousLesFruits, sky ? place : place - new Vector2(0, 0.5f), size * 1.8f, Palette.Ice);
    }

    public void ShowWord(Vector2 place, KindOfMomoma word, Floor floor) => Momomato.PopUnMomomaAtPos(place, word, floor);

    public void ShowBlast(SceneObject zone)
    {
        var size = Math.Clamp(zone.Scale.X, 0.7f, 2);
        Effects.Blast.Play(zone.Parent!, zone.WorldPosition + new Vector2(0, 0.3f), size);
        Effects.Shockwave.Play(zone.Parent!, zone.WorldPosition, size * 0.8f);
    }

    public void ShowExplosion(bool side)
    {
        for (var i = -2; i <= 2; i++)
        {
            var place = new Vector2((side ? -3.4f : 3.4f) + i * 1.5f, VisualRandom.Between(-3, 4));
            Effects.Explosion.Play(MapController.stParentTousLesFruits, place, 1.2f);
        }

        CameraShake.DoShakeCamera(0.6f, 0.12f);
    }

    /// <summary>
    /// Reads the drawings of everything that may appear, before the match begins. Otherwise it would stutter at a fighter's first entry or
    /// blow.
    /// </summary>
    public static Task Preload(params IEnumerable<ParamsPartieJoueur> players)
    {
        var towers = Enumerable.Range(1, 3).SelectMany(num => (string[])[$"towers/{num}", $"towers/{num}-red"]);
        var fruits = players.SelectMany(player => player.deck?.fruits ?? []).Select(card => RessourcesLoader.GetDrawingNumber(card.num)).ToHashSet();
        var figures = towers.Concat(fruits.Select(num => $"fruits/{num:00}")).SelectMany(Rig.Images);
        var fallImages = fruits.SelectMany(GetFallImages);
        var folders = ((string[])["effects", "shots", "ui", "mushrooms", "emotes"]).SelectMany(Pictures.In);
        return Task.WhenAll(
            ArenaPictures.LoadImageLevelAsync(Scenery.Arena),
            Pictures.ReadAhead([.. Scenery.Images, .. figures, .. fallImages, .. folders]));
    }

    private static IEnumerable<string> GetFallImages(int num)
    {
        var drawing = $"fruits/{num:00}";
        var appearance = Appearance.Of(num);
        return appearance.BodyType.Flies
            ? appearance.FallStyle.GetFallingParts(drawing).Select(parts => FallStyle.Image(drawing, parts))
            : [];
    }

    /// <summary>Adds the motions of the parts to the clips that the rules go by, once for all of a kind.</summary>
    public static void Animate(FruitKind kind, Appearance appearance)
    {
        var clips = kind.Clips;
        if (!animated.Add(clips)) return;

        clips[AnimationStates.Idle].Add(appearance.BodyType.Idle);
        clips[AnimationStates.Walk].Add(appearance.BodyType.Walk);
        clips[AnimationStates.Strike].Add(appearance.Strike);
        foreach (var (state, clip) in clips)
        {
            if (state is AnimationStates.Idle or AnimationStates.Walk) continue;

            if (state != AnimationStates.Strike) clip.Add(MotionClips.Special(state));
            if (appearance.BodyType.Flies) clip.Add(MotionClips.Wings);
        }
    }
}
