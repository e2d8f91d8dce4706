"""The tables that turn the drawings into 106 events."""
import re
import unicodedata

# deep: bars and numbers; land: the hills of a holiday; field: behind the emblem; bright: what has been won
PALETTES = '''
ice     #1F4670 #6FA3D2 #8FC3E6 #FFC46B
night   #1C2350 #36437F #34407F #F7CE70
plum    #38204E #5C3F82 #5A3C82 #F7A945
rose    #7E2646 #D9809B #F8C6D1 #FFE2A0
berry   #6E1F2E #A8485A #F9DDBE #F7CE70
spring  #28593A #7DB868 #DDEFBC #FBD75B
mint    #185650 #5FB39A #A8DDCB #FFD98A
sky     #1F5286 #84BF74 #A9D8F2 #FBD75B
sea     #12566C #E2BF7E #94D9E0 #FF9C78
sun     #7A4512 #DDAE4E #FDEBB0 #FFF0B8
amber   #683016 #C9803F #FBE0AE #FFE08A
lilac   #4B3876 #9A86C6 #DDD0F2 #FFD9A0
sunset  #722C3E #D9836A #FAC6A0 #FFE6A0
pine    #153F32 #34705A #27604C #F0C66A
denim   #1B3866 #4A76B4 #5B93CF #FFD27A
'''

# name: (colour, other colour, share of the other). A colour is one of the palette, of the landscape, of FIXED, or an earlier name.
FIXED = {'paper': '#FBF8F0', 'ink': '#1C2530', 'white': '#FFFFFF', 'glow': '#F7CE70'}
COLOURS = {
    'header': ('deep', 'deep', 0), 'footer': ('deep', 'ink', 0.3), 'subheader': ('deep', 'ink', 0.3), 'progression': ('deep', 'ink', 0.55),
    'divider': ('deep', 'white', 0.18), 'button': ('deep', 'ink', 0.3), 'rays': ('field', 'white', 0.14),
    'silhouette': ('deep', 'paper', 0.35), 'lockedField': ('deep', 'paper', 0.8),
    'path': ('land', 'deep', 0.6), 'pathFilled': ('bright', 'bright', 0),
    'nodeBase': ('paper', 'paper', 0), 'nodeDark': ('deep', 'paper', 0.15), 'nodeRing': ('white', 'white', 0),
    'nodeLocked': ('land', 'deep', 0.6), 'nodeWon': ('bright', 'bright', 0), 'nodeCurrent': ('glow', 'glow', 0),
    'decorationCentre': ('paper', 'bright', 0.3), 'decorationLocked': ('paper', 'paper', 0), 'decorationWon': ('bright', 'bright', 0),
    'cardBack': ('deep', 'deep', 0), 'cardEdge': ('paper', 'paper', 0), 'blocker': ('bright', 'paper', 0.2), 'sprig': ('bright', 'bright', 0),
    'ridge1': ('land', 'white', 0.1), 'ridge2': ('land', 'land', 0), 'ridge3': ('land', 'deep', 0.16), 'dusk': ('white', 'land', 0.25),
    'duskWater': ('water', 'ink', 0.24), 'track': ('deep', 'white', 0.22),
    'groundTop': ('ground', 'field', 0.3), 'patchLight': ('ground', 'white', 0.22), 'patchDark': ('ground', 'green', 0.22),
    'tuft': ('ground', 'green', 0.5), 'paving': ('road', 'paper', 0.62), 'shallows': ('water', 'white', 0.35),
    'duskShallows': ('duskWater', 'white', 0.25),
    'shore': ('ground', 'paper', 0.6), 'roadEdge': ('road', 'ink', 0.14), 'travelLocked': ('road', 'paper', 0.25),
    'travelOpen': ('deep', 'white', 0.08),
}

# ground, green (its darker growth), water, road, crop (if anything is sown there) | trees | houses | peaks | small things | on the water
LANDSCAPES = '''
meadow  #A9D07C #4C9F5A #6DB9E4 #C99A5F #F2D06B | oak apple-tree poplar oak | cottage barn farmhouse | hill | sheep flowers bush haystack fence | dinghy swan
blossom #BCDB9A #5AA56E #7CC6D6 #BF9C7E #8CC578 | cherry-tree bamboo cherry-tree pine | tea-house tiled-house | green-crags | rose-bush rocks flowers | water-lily swan
autumn  #DCC27A #B5803C #6FAFCB #A9744A #E8A54A | maple golden-tree birch pine | cottage barn farmhouse | rust-hill | autumn-bush haystack fence rocks | canoe swan
snow    #E0ECF5 #8FB2D4 #6FA9D6 #8CA6C6         | snow-pine snow-pine pine | snow-cabin log-cabin | ice-peak | ice-blocks rocks fence | iceberg
alpine  #9CC98A #3F8A62 #5FB0D8 #B79468 #C9DE86 | pine pine oak | chalet cottage | mountain | rocks sheep flowers | canoe dinghy
coast   #E4D9A2 #9BB06A #4FB2D6 #C4905E #B9A0D8 | cypress olive-tree cypress | white-house villa | hill | rose-bush rocks agave | dinghy
tropics #A6D686 #3AA070 #4CC4CE #CFA262 #7CC46A | palm palm big-leaves | stilt-hut villa | green-crags | big-leaves rocks flowers | canoe dinghy
beach   #F4E2AE #DDB772 #4CC0D2 #C99C68         | palm | stilt-hut beach-hut | dune | parasol dry-grass rocks | dinghy canoe
desert  #F2D398 #D19A58 #4FB8C4 #BC7F50 #A8BE6A | palm | clay-house striped-tent | dune | red-rocks dry-grass agave | canoe
canyon  #EEC08E #C87A4A #58B0C0 #AD6A46         | cactus | clay-house | mesa | red-rocks agave dry-grass | canoe
savanna #E6D084 #A9A04A #62B2C6 #B87C4C #C2C46A | acacia acacia baobab | round-hut round-hut stilt-hut | mesa | dry-grass red-rocks bush | canoe
moor    #B4C68E #7A8E6A #64A4C8 #A8907A         | pine rocks bush | cottage farmhouse | mountain hill | sheep sheep rocks dry-grass | dinghy swan
outback #E6B080 #B86A40 #5CB2C4 #A55E3E         | olive-tree olive-tree baobab | farmhouse | mesa | red-rocks dry-grass sheep | canoe
polar   #E4F0F6 #8FBCD8 #4F94CC #8CA6C6         | ice-blocks iceberg rocks | snow-cabin | ice-peak | ice-blocks rocks | iceberg
town    #B8D596 #62A068 #74B6DE #A39A92 #E8B4C0 | oak poplar cherry-tree | rose-house ochre-house blue-house | hill | street-lamp rose-bush flowers | dinghy swan
hills   #D5D592 #8FA65E #62B4D4 #C4905E #E6C25E | cypress olive-tree cypress | villa ochre-palazzo villa | hill | fountain rose-bush haystack | swan
cliffs  #A9CC8A #4C9468 #4FA6CE #B79C7C #E4D27A | pine oak bush | cottage farmhouse | hill | sheep rocks flowers | dinghy ferry
isles   #A6D686 #3AA070 #42BECC #CFA262 #7CC46A | palm palm big-leaves | stilt-hut stilt-hut beach-hut | green-crags | big-leaves rocks flowers | canoe dinghy
fjord   #9CC08E #3F8262 #3F8FB8 #A8907A         | pine pine birch | barn cottage farmhouse | mountain | rocks sheep flowers | ferry canoe
steppe  #C8CE88 #8C9C5C #6CAACB #B08E66         | dry-grass pine rocks | striped-tent round-hut | mountain | sheep sheep dry-grass rocks | canoe
lagoon  #E6D2B0 #A9B478 #58B4BC #B98A6E         | cypress | rose-palazzo ochre-palazzo pale-palazzo | hill | street-lamp fountain rose-bush | mooring-boat
avenues #CBD9A8 #6FA474 #7DB4DA #ADA196         | cherry-tree poplar oak | mansard corner-cafe | hill | street-lamp fountain flowers | swan
borough #A8C896 #5A946A #7FA9C4 #8E949C         | oak oak poplar | brick-terrace white-terrace brick-terrace | hill | call-box street-lamp rose-bush | swan ferry
city    #C2C8C4 #6F9C78 #5A9CC8 #78808A         | maple oak golden-tree | stone-tower glass-tower brick-tower | hill | taxi street-lamp taxi | ferry dinghy
bay     #CFD698 #7FA45E #58A8D2 #9A9490         | cypress palm oak | lilac-lady mint-lady yellow-lady | hill | street-lamp flowers agave | dinghy ferry
harbour #BCD2B0 #5F9A78 #5498C4 #A89A8C         | birch oak poplar | red-gable yellow-gable blue-gable | hill | street-lamp fence rose-bush | dinghy swan dinghy
'''

# One side of the path is open water.
BY_THE_SEA = 'coast beach polar cliffs isles fjord lagoon city bay harbour'.split()
SEA_PLOTS = {'grove': 'waves', 'hamlet': 'isle', 'heights': 'boats', 'lake': 'boats', 'farm': 'isle', 'landmark': 'seamark'}

# Streets take the place of hills and farms.
TOWNS = 'town lagoon avenues borough city bay harbour'.split()
TOWN_PLOTS = {'heights': 'street', 'farm': 'plaza', 'hamlet': 'street'}

# A plot is 640 x 660. (what, x, y of its foot from the plot's middle, size); flat things are centred there and lie below all others.
PLOTS = {
    'grove': [('patchDark', 0, 60, 760), ('tree', -170, -70, 290), ('tree', 20, -120, 330), ('tree', 190, -30, 270), ('tree', -70, 110, 350),
              ('tree', 130, 190, 310), ('small', -220, 220, 150)],
    'hamlet': [('patchLight', 0, 70, 780), ('tree', 30, -130, 270), ('house', -160, -30, 290), ('house', 180, 20, 270), ('house', -30, 220, 320),
               ('small', 220, 220, 150), ('small', -260, 190, 120)],
    'lake': [('pond', 0, 50, 700), ('tree', -230, -100, 270), ('small', -100, -130, 130), ('boat', 70, 50, 250), ('boat', -130, 150, 150),
             ('small', 250, 260, 140)],
    'heights': [('patchDark', 0, 110, 740), ('peak', 0, 90, 680), ('tree', -200, 210, 230), ('tree', -80, 260, 200), ('small', 170, 230, 150)],
    'farm': [('field', -30, 130, 560), ('tree', -190, -80, 260), ('house', 40, -50, 300), ('tree', 230, -20, 230), ('small', 250, 230, 160)],
    'yard': [('patchLight', 0, 70, 700), ('tree', -170, -60, 270), ('house', 50, 30, 330), ('small', -170, 170, 160), ('small', 10, 240, 140),
             ('tree', 220, 220, 250)],
    'street': [('square', 0, 90, 700), ('house', -190, -10, 330), ('house', 20, -10, 370), ('house', 220, -10, 320), ('small', -240, 210, 150),
               ('house', -40, 240, 340), ('tree', 190, 230, 240)],
    'plaza': [('square', 0, 80, 660), ('house', -110, -20, 360), ('house', 130, -20, 330), ('tree', -220, 190, 220), ('small', 10, 190, 190),
              ('tree', 200, 210, 220)],
    'waves': [('ripples', 60, -60, 520), ('boat', 110, 180, 170)],
    'boats': [('ripples', 40, 80, 560), ('boat', 140, -60, 200), ('boat', 0, 190, 270)],
    'isle': [('island', 70, 90, 500), ('tree', -50, 70, 250), ('house', 120, 120, 250), ('small', 0, 180, 110)],
    'seamark': [('emblemIsland', 60, 170, 600), ('emblem', 60, 200, 600)],
    'landmark': [('patchLight', 0, 170, 780), ('emblem', 0, 200, 700), ('small', -250, 290, 140), ('small', 240, 300, 120)],
}
# Which plot lies where, seen from above with the path in the middle. The rows repeat upward; a wider window repeats the outer two columns.
# A theme with an odd id takes the grid mirrored. Holidays, and landscapes without a crop, have a yard for every farm.
PLOT_GRID = '''
grove   hamlet  heights   lake     grove   farm
heights lake    grove     landmark heights hamlet
farm    grove   hamlet    grove    lake    grove
grove   heights farm      hamlet   grove   heights
hamlet  lake    landmark  heights  farm    lake
heights grove   grove     lake     hamlet  grove
'''

# one for each week of the year: name | emblem | palette | landscape | five decorations
HOLIDAYS = '''
Fresh Start        | fireworks    | night  | snow    | star bell balloons clover clock
Snowed In          | snowman      | ice    | snow    | mittens cocoa robin sledge snowflake
Cocoa Days         | cocoa        | lilac  | snow    | gingerbread mittens books cupcake candle
Skating Week       | skate        | denim  | snow    | snowflake mittens cocoa robin snowman
Lantern Nights     | lantern      | plum   | blossom | blossom teapot moon kite fireworks
Love Letters       | love-letter  | rose   | avenues | tulips cupcake strawberry balloons gift
Masked Ball        | mask         | sun    | lagoon  | balloons guitar cupcake star fireworks
Warm Woollens      | mittens      | mint   | snow    | teapot snowflake fox sledge cocoa
Pancake Stack      | pancakes     | sky    | meadow  | strawberry apple bee teapot cocoa
First Flowers      | tulips       | lilac  | meadow  | robin watering-can ladybird sun butterfly
Lucky Clover       | clover       | spring | meadow  | ladybird toadstool bell star rainbow
Spring Colours     | rainbow      | sky    | blossom | palette tulips kite balloons butterfly
Spring Showers     | umbrella     | mint   | town    | tulips watering-can robin sun rainbow
Nesting Time       | nest         | lilac  | meadow  | robin blossom tulips owl rabbit
Spring Hares       | rabbit       | mint   | meadow  | clover tulips butterfly cupcake nest
Green Planet       | planet       | spring | alpine  | bee watering-can bicycle hedgehog sunflower
Book Week          | books        | amber  | borough | teapot candle love-letter moon owl
Blossom Time       | blossom      | sky    | blossom | teapot robin lantern butterfly kite
Tea in the Garden  | teapot       | rose   | meadow  | cupcake strawberry tulips books pie
Busy Bees          | bee          | sky    | meadow  | clover blossom ladybird pancakes sunflower
Butterfly Meadow   | butterfly    | spring | meadow  | tulips ladybird clover bee rainbow
Green Fingers      | watering-can | sun    | meadow  | tulips ladybird strawberry hedgehog sunflower
Bicycle Tour       | bicycle      | mint   | alpine  | apple bell sun ice-cream tent
Strawberry Fair    | strawberry   | spring | meadow  | bee cupcake pancakes ice-cream pie
Midsummer          | sun          | denim  | alpine  | strawberry butterfly guitar sailboat sunflower
Music in the Park  | guitar       | lilac  | town    | bell robin balloons lantern fireworks
Ice Cream Days     | ice-cream    | mint   | coast   | strawberry sun watermelon cupcake balloons
Sandcastles        | sandcastle   | sea    | beach   | shell crab ice-cream kite sailboat
Summer Picnic      | watermelon   | sun    | meadow  | strawberry ladybird grapes bicycle pie
Regatta            | sailboat     | sky    | coast   | shell bell crab telescope sun
Camping Out        | tent         | pine   | alpine  | toadstool guitar owl fox moon
Shooting Stars     | telescope    | night  | alpine  | star tent owl moon planet
Sunflower Fields   | sunflower    | sky    | meadow  | bee watering-can ladybird butterfly sun
Rock Pools         | crab         | sea    | beach   | shell sun sandcastle watermelon sailboat
Summer Fair        | big-wheel    | sunset | town    | balloons ice-cream guitar mask fireworks
Paint Box          | palette      | lilac  | bay     | apple books sunflower butterfly rainbow
Apple Harvest      | apple        | spring | meadow  | ladybird grapes bee hedgehog pie
Harvest Moon       | moon         | night  | autumn  | lantern rabbit teapot grapes owl
Kite Weather       | kite         | sky    | autumn  | maple-leaf umbrella acorn balloons rainbow
Mushroom Walk      | toadstool    | pine   | autumn  | acorn maple-leaf hedgehog owl fox
Falling Leaves     | maple-leaf   | sun    | autumn  | acorn apple umbrella toadstool kite
Hedgehog Hollow    | hedgehog     | mint   | autumn  | apple toadstool maple-leaf acorn moon
Pumpkin Patch      | pumpkin      | plum   | autumn  | maple-leaf candle owl pie ghost
Friendly Ghosts    | ghost        | night  | autumn  | candle owl mask moon pumpkin
Evening Lights     | candle       | plum   | harbour | star lantern cupcake moon fireworks
Night Owls         | owl          | denim  | autumn  | acorn books candle star moon
Harvest Table      | pie          | sunset | autumn  | apple grapes maple-leaf candle pumpkin
First Frost        | fox          | ice    | snow    | acorn robin mittens owl snowflake
Gingerbread Lane   | gingerbread  | rose   | snow    | star cocoa cupcake candle bell
Sledge Ride        | sledge       | ice    | snow    | mittens bell fox skate snowman
Evergreen          | fir          | berry  | snow    | robin candle bell gingerbread star
Winter Wishes      | gift         | pine   | snow    | bell love-letter gingerbread sledge fir
Almost Midnight    | clock        | plum   | snow    | grapes mask bell balloons fireworks
'''

# one for each week of the year: name | emblem | palette | landscape | 'afloat' if the emblem needs water under it
TRAVELS = '''
Lapland            | reindeer        | ice    | snow
The Swiss Alps     | cable-car       | sky    | alpine
Giza               | pyramids        | sea    | desert
The Amazon         | toucan          | mint   | tropics
Antarctica         | penguin         | ice    | polar
Venice             | gondola         | sunset | lagoon  | afloat
Agra               | marble-dome     | denim  | tropics
The Outback        | kangaroo        | sun    | outback
Marrakesh          | city-gate       | amber  | desert
Yucatán            | step-pyramid    | sea    | isles
Ireland            | harp            | mint   | meadow
Kyoto              | pagoda          | rose   | blossom
Havana             | old-car         | sea    | beach
Mount Fuji         | snow-volcano    | rose   | blossom
Holland            | windmill        | sky    | meadow
Paris              | iron-tower      | lilac  | avenues
The Great Wall     | great-wall      | sunset | blossom
Rome               | arena           | sky    | hills
Cappadocia         | hot-air-balloon | lilac  | desert
London             | bus             | ice    | borough
Athens             | temple          | denim  | coast
The Highlands      | castle          | lilac  | moor
Santorini          | blue-dome       | sunset | coast
The Fjords         | longship        | ice    | fjord   | afloat
Stonehenge         | standing-stones | sunset | meadow
Brittany           | lighthouse      | denim  | cliffs
San Francisco      | bridge          | sky    | bay     | afloat
The Serengeti      | giraffe         | sky    | savanna
Iceland            | puffin          | sea    | cliffs
Hawaii             | volcano         | sea    | isles
Lisbon             | tram            | sky    | coast
The Coral Sea      | reef-fish       | sea    | beach   | afloat
The Azores         | whale           | sky    | cliffs  | afloat
Mongolia           | yurt            | denim  | steppe
Galápagos          | tortoise        | sun    | beach
Pisa               | leaning-tower   | ice    | hills
The Andes          | llama           | denim  | steppe
Bavaria            | fairy-castle    | rose   | autumn
Sichuan            | panda           | mint   | blossom
The Rockies        | steam-train     | ice    | autumn
New York           | skyline         | sunset | city
Arizona            | saguaro         | amber  | canyon
Ha Long Bay        | junk            | sun    | isles   | afloat
The Sahara         | camel           | night  | desert
Thailand           | elephant        | sun    | tropics
Madagascar         | baobab          | sunset | savanna
Rapa Nui           | stone-head      | sea    | beach
Victoria Falls     | waterfall       | sky    | savanna | afloat
The Maldives       | island          | sea    | beach   | afloat
Copenhagen         | harbour-houses  | ice    | harbour
The Bahamas        | flamingo        | mint   | beach
Greenland          | igloo           | night  | polar
New Zealand        | kiwi            | spring | moor
'''


def rows(table):
    return [[cell.strip() for cell in row.split('|')] for row in table.strip().splitlines()]


def text_key(name):
    """The key under which content/texts holds the name of a theme."""
    plain = unicodedata.normalize('NFKD', name).encode('ascii', 'ignore').decode()
    return 'EVENT_THEME_' + re.sub(r'\W+', '_', plain).upper()


def tables():
    """Everything above as plain data."""
    palettes = {name: dict(zip(('deep', 'land', 'field', 'bright'), colours)) for name, *colours in map(str.split, PALETTES.strip().splitlines())}
    landscapes = {}
    for head, *props in rows(LANDSCAPES):
        name, *colours = head.split()
        landscapes[name] = {'colours': dict(zip(('ground', 'green', 'water', 'road', 'crop'), colours)),
                            'props': dict(zip(('tree', 'house', 'peak', 'small', 'boat'), map(str.split, props))),
                            'plots': TOWN_PLOTS if name in TOWNS else {}, 'sea': name in BY_THE_SEA}

    def theme(week, name, emblem, palette, landscape):
        return {'id': week, 'name': text_key(name), 'emblem': emblem, 'palette': palette, 'landscape': landscape}

    holidays = [theme(week, *row[:4]) | {'decorations': row[4].split()} for week, row in enumerate(rows(HOLIDAYS), 1)]
    # on a card a motif keeps the field of the holiday whose emblem it is, where it is known to stand out
    homes = {holiday['emblem']: holiday['palette'] for holiday in holidays}
    card_fields = {motif: palettes[homes.get(motif, 'ice')]['field'] for holiday in holidays for motif in holiday['decorations']}
    return {'fixed': FIXED, 'palettes': palettes, 'colours': COLOURS, 'landscapes': landscapes, 'plots': PLOTS, 'seaPlots': SEA_PLOTS,
            'plotGrid': [row.split() for row in PLOT_GRID.strip().splitlines()],
            'cardFields': dict(sorted(card_fields.items())), 'holidays': holidays,
            'travels': [theme(week, *row[:4]) | {'afloat': len(row) > 4} for week, row in enumerate(rows(TRAVELS), 1)]}
